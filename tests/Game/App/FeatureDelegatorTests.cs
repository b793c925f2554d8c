namespace Brightwin.Tests;

public sealed class FeatureDelegatorTests
{
    sealed class Friends : IFeature
    {
        public bool IsAvailable { get; set; } = true;

        [FeatureAction]
        public int FriendsCount() => 3;

        [FeatureAction]
        public string Greet(string name) => "Hello " + name;

        [FeatureAction]
        public void Fail() => throw new InvalidOperationException("out of order");

        public int Hidden() => 1;
    }

    [Fact]
    public void Actions_answer_only_where_their_manager_stands()
    {
        using var world = new World();
        int Count() => FD.Execute<Friends>("FriendsCount") as int? ?? 0;
        Assert.Equal((0, false), (Count(), FD.IsAvailable<Friends>()));

        var friends = new Friends();
        FD.RegisterManager(friends);
        FD.RegisterManager(new Friends());
        Assert.Same(friends, FD.GetManager<Friends>());
        Assert.Equal((3, true), (Count(), FD.IsAvailable<Friends>()));
        Assert.Equal("Hello you", FD.Execute<Friends>("Greet", "you"));
        Assert.Null(FD.Execute<Friends>("Greet"));
        Assert.Null(FD.Execute<Friends>("Hidden"));
        Assert.Null(FD.Execute<Friends>("Fail"));

        friends.IsAvailable = false;
        Assert.Equal(0, Count());
    }
}
