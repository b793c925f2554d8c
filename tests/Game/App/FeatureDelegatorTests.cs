/*
 * Checks how calls reach a feature by type and action name through FD. Friends serves as the
 * feature, with actions that answer, take an argument or fail. Tests register it in a new World,
 * run its actions with Execute and compare the answers, what listeners hear and whether server
 * knobs make the feature unavailable.
 */
namespace Brightwin.Tests;

public sealed class Friends : IFeature
{
    public bool IsAvailable { get; set; } = true;

    [FeatureAction]
    public int FriendsCount() => 3;

    [FeatureAction]
    public string Greet(string name) => "Hello " + name;

    [FeatureAction]
    public void Fail() => throw new InvalidOperationException("out of order");

    /// <summary>
    /// Lacks the attribute, so Execute must not find it although it is public.
    /// </summary>
    public int Hidden() => 1;
}

public sealed class FeatureDelegatorTests
{
    [Fact]
    public void Actions_answer_only_where_their_manager_stands()
    {
        using var world = new World();
        // Execute gives null when no action could answer, which becomes 0 here.
        int Count() => FD.Execute<Friends>("FriendsCount") as int? ?? 0;
        Assert.Equal((0, false), (Count(), FD.IsAvailable<Friends>()));

        var friends = new Friends();
        FD.RegisterManager(friends);
        // A second manager doesn't replace the one that stands; the first has to be deregistered
        // before another can take over, as at the end of the test.
        FD.RegisterManager(new Friends());
        Assert.Same(friends, FD.GetManager<Friends>());
        Assert.Equal((3, true), (Count(), FD.IsAvailable<Friends>()));
        Assert.Equal("Hello you", FD.Execute<Friends>("Greet", "you"));
        // A missing argument, an unmarked method and an exception all end in null instead of an
        // error for the caller.
        Assert.Null(FD.Execute<Friends>("Greet"));
        Assert.Null(FD.Execute<Friends>("Hidden"));
        Assert.Null(FD.Execute<Friends>("Fail"));

        friends.IsAvailable = false;
        Assert.Equal(0, Count());

        FD.DeRegisterManager<Friends>();
        FD.RegisterManager(new Friends());
        Assert.Equal(3, Count());
    }

    [Fact]
    public void Listeners_hear_the_answers_that_others_ask_for()
    {
        using var world = new World();
        FD.RegisterManager(new Friends());
        var heard = new List<object?>();
        void HearCount(int count) => heard.Add(count);
        FD.AddListener<Friends, int>("FriendsCount", HearCount);
        // This listener expects a number, but Greet answers with text, so it hears the default 0.
        // For the same reason the caller below gets its fallback of 7.
        FD.AddListener<Friends, int>("Greet", HearCount);
        FD.AddListener<Friends, string>("Greet", heard.Add);

        Assert.Equal(3, FD.Execute<Friends, int>("FriendsCount", 0));
        Assert.Equal(7, FD.Execute<Friends, int>("Greet", 7, "you"));
        Assert.Equal([3, 0, "Hello you"], heard);

        // A delegate made again from the same local function equals the first, so this removes the
        // listener added above.
        FD.RemoveListener<Friends, int>("FriendsCount", HearCount);
        FD.Execute<Friends>("FriendsCount");
        Assert.Equal(3, heard.Count);
    }

    /// <summary>
    /// In entry a, either allUsers false or a v of 9999.5 closes the feature. A rule found just
    /// under i doesn't apply here, and neighbours of another shape, such as the number under amb,
    /// do no harm.
    /// </summary>
    [Theory]
    [InlineData("{\"Friends\":{\"a\":{\"allUsers\":false,\"v\":0.1}}}", false)]
    [InlineData("{\"Friends\":{\"a\":{\"allUsers\":true,\"v\":9999.5}}}", false)]
    [InlineData("{\"Friends\":{\"a\":{\"allUsers\":true,\"v\":0.1}}}", true)]
    [InlineData("{\"Friends\":{\"i\":{\"allUsers\":false,\"v\":0.1}},\"amb\":1,\"other\":{}}", true)]
    public void The_server_can_take_a_feature_out_of_service(string knobs, bool available)
    {
        using var world = new World();
        App.Storage = new("");
        App.Storage.initialize(new ModelTable(), new ModelTable { ["knobs"] = data => new KnobsModel(data) });
        Prefs.SetString("features", knobs);
        Assert.False(FD.IsAvailable<Friends>());
        NotificationCenter.Post("OnDataReady");
        // as one does that belongs to a scene
        FD.RegisterManager(new Friends());
        Assert.Equal(available, FD.IsAvailable<Friends>());

        // Without a rule the same manager is available again once the data is announced, with no
        // new registration.
        Prefs.SetString("features", "{}");
        NotificationCenter.Post("OnDataReady");
        Assert.True(FD.IsAvailable<Friends>());
    }
}
