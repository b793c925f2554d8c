/*
 * Decodes, encodes and merges small models to pin down how EncodeToSource maps fields to keys. The
 * first name is the key for Server and the second the key for Prefs; a single name serves both.
 */
namespace Brightwin.Tests;

public sealed class EncodableModelTests
{
    class Member : EncodableModel
    {
        [EncodeToSource("n", "name")] public string nick = "";
        [EncodeToSource("c")] public decimal credits;
        [EncodeToSource("l")] public int level = 1;
        [EncodeToSource("m")] public Dictionary<string, object?>? more;
        public int unmarked = 9;
    }

    sealed class Leader : Member
    {
        [EncodeToSource("since")] public int since = 3;
    }

    sealed class Twice : EncodableModel
    {
        [EncodeToSource("a")] public int first;
        [EncodeToSource("a", "b")] public int second;
    }

    [Fact]
    public void A_partial_object_patches_the_record()
    {
        using var world = new World();
        var member = new Member { nick = "Ann", credits = 5 };
        // Only "c" is taken. "three" is no int and [1] no dictionary, so those fields keep their
        // values, and "name" is not a Server key.
        member.Decode((Dictionary<string, object?>)Json.Deserialize("""{"c":12.5,"l":"three","m":[1],"name":"Bob"}""")!, TemplateModel.Server);
        Assert.Equal("""{"n":"Ann","c":12.5,"l":1,"m":null}""", Json.Serialize(member.Encode(TemplateModel.Server)));
        // The text "12" is converted to a decimal, and "name" now counts.
        member.Decode((Dictionary<string, object?>)Json.Deserialize("""{"c":"12","name":"Bob"}""")!, TemplateModel.Prefs);
        Assert.Equal("""{"name":"Bob","c":12,"l":1,"m":null}""", Json.Serialize(member.Encode(TemplateModel.Prefs)));
    }

    [Fact]
    public void Only_fields_of_the_very_class_take_part()
    {
        using var world = new World();
        var leader = new Leader { since = 5, level = 7 };
        // Inherited fields are left out, so merging a Leader into a Member below changes nothing.
        Assert.Equal(["since"], leader.Encode(TemplateModel.Server).Keys);
        var member = new Member();
        member.Merge(leader);
        Assert.Equal(1, member.level);
        member.Merge(new Member { level = 4, unmarked = 0 });
        Assert.Equal((4, 9), (member.level, member.unmarked));
    }

    [Fact]
    public void Two_fields_under_one_key_fail_to_encode()
    {
        using var world = new World();
        // Both fields claim "a" for Server, while for Prefs the second one moves to "b".
        Assert.Throws<ArgumentException>(() => new Twice().Encode(TemplateModel.Server));
        Assert.Equal(2, new Twice().Encode(TemplateModel.Prefs).Count);
    }
}
