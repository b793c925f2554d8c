namespace Brightwin;

/// <summary>The avatars by their number, and names for new players.</summary>
public static class AvatarManager
{
    public const int Count = 32;

    /// <summary>The first avatar that is a person; those before it are the heroes of machines.</summary>
    public const int FirstPerson = 8;

    /// <summary>No avatar has been chosen.</summary>
    public const int None = -1;

    /// <summary>The picture from the social network stands in the avatar's place.</summary>
    public const int FB_INDEX = -2;

    const string NetworkPicture = "facebook";

    static readonly IReadOnlyList<string> _Adjectives = Words("""
        Clever Charming Lucky Blessed Upscale Opulent Likable Sweet Alluring Magnetic Golden Elite Brainy Brilliant Handsome Pretty Foxy
        Savvy Pro Wise Witty Smart Sprightly Slick Cunning Subtle Bright Crazy Unique Cuddly Racy Spicy Slinky Warm Cool Smooth Smarmy
        Wintry Tranquil Dreamy Liberal Carefree Sparkly Exotic Tender Wild Daring Loving Poetic Gentle Romantic Ardent Sultry Fervent
        Devout Pious Hearty Eager Fiery Wishful Heated Zealous Fierce Strong Powerful Earnest Keen Bold Stormy Untamed Mighty Neon Flying
        Tricky Sturdy Zen Rosy Flowery Major Cosmic Zidazir Mega Delicate Elegant Fragile Rare Soft Profound Flawless Fine Great Grand
        Superior Lovely Ornate Dapper Stylish Noble Chic Classy Jazzy Nifty Trendy Dashing Swanky Ritzy Sassy Showy
        """);

    static readonly IReadOnlyList<string> _Nouns = Words("""
        Gambler Cowgirl Cowboy Mistress Master Captain Momma Papa Alien Artist Guru Maestro Savant Maven Mermaid Merman Angel Wrangler
        Officer King Queen Soldier Winner Coach Viking Elf Lioness Puma Warrior Ruler Chief Highroller Biker Gangster Princess Prince
        Jester Joker Pioneer Goddess Mayor Player Aardvark Alpaca Llama Badger Dolphin Unicorn Koala Coyote Falcon Goose Jackal Jaguar
        Magpie Panther Wizard Raven Seahorse Swan Bandit Heiress Prodigy Egghead Celeb Hotshot Superstar Aviator Magnate Bigwig Hero
        Daredevil Heroine Pirate Outlaw Pilgrim Settler Jewel Duke Baron Dame Lady Knight Admiral Deacon Diva Mystic Saint Sister Prophet
        Lotus Sandking Turtle Bunny Mogul Tycoon Empress Czar Butterfly Ladybug
        """);

    static readonly IReadOnlyDictionary<string, int> faces = new Dictionary<string, int>
    {
        ["King"] = 1, ["Ruler"] = 1, ["Knight"] = 2, ["Warrior"] = 2, ["Soldier"] = 2, ["Puma"] = 6, ["Lioness"] = 6, ["Panther"] = 6, ["Jaguar"] = 6,
        ["Diva"] = 9, ["Momma"] = 10, ["Cowgirl"] = 11, ["Princess"] = 12, ["Angel"] = 8, ["Artist"] = 15, ["Lady"] = 17, ["Dame"] = 17, ["Heiress"] = 17,
        ["Mistress"] = 18, ["Queen"] = 19, ["Empress"] = 19, ["Goddess"] = 19, ["Heroine"] = 14, ["Sister"] = 16, ["Mermaid"] = 8,
        ["Cowboy"] = 22, ["Wrangler"] = 22, ["Captain"] = 23, ["Admiral"] = 23, ["Officer"] = 23, ["Gangster"] = 24, ["Bandit"] = 24,
        ["Duke"] = 26, ["Baron"] = 26, ["Magnate"] = 26, ["Tycoon"] = 26, ["Mogul"] = 26, ["Guru"] = 27, ["Mystic"] = 27, ["Maestro"] = 26,
        ["Viking"] = 28, ["Egghead"] = 29, ["Hero"] = 25, ["Prince"] = 25, ["Papa"] = 30, ["Master"] = 20, ["Aviator"] = 31, ["Pioneer"] = 31,
    };

    public static string getRandomName() => $"{_Adjectives[Chance.Range(0, _Adjectives.Count)]} {_Nouns[Chance.Range(0, _Nouns.Count)]}";

    /// <summary>The face that goes with a random name: its own for many nouns, else that of any of the people.</summary>
    public static int FaceFor(string name) => faces.TryGetValue(name[(name.LastIndexOf(' ') + 1)..], out var face) ? face : Chance.Range(FirstPerson, Count);

    public static int GetRandomIndexAvatar() => Chance.Range(0, Count);

    /// <summary>The sprites of all avatars.</summary>
    public static IReadOnlyList<string> AvatarList { get; } = [.. Enumerable.Range(0, Count).Select(index => $"avatar_{index}")];

    /// <summary>The player's own; a new one is kept like a change in his profile.</summary>
    public static string PlayerAvatar
    {
        get => GetSpriteFromIndex(ProfilesManager.PROFILES.MyProfile.AvatarId);
        set => ProfilesManager.PROFILES.Edit(own => (own.AvatarId, own.UseFacebook) = (GetIndexFromSprite(value), value == NetworkPicture));
    }

    /// <summary>A random one for him who has chosen none, and nothing for a number that no avatar has.</summary>
    public static string GetSpriteFromIndex(int index) => index switch
    {
        None => AvatarList[GetRandomIndexAvatar()],
        FB_INDEX => NetworkPicture,
        _ => AvatarList.ElementAtOrDefault(index) ?? "",
    };

    /// <summary>The first for a name that no avatar has.</summary>
    public static int GetIndexFromSprite(string spriteName) =>
        spriteName == NetworkPicture ? FB_INDEX : AvatarList.Index().FirstOrDefault(avatar => avatar.Item == spriteName).Index;

    /// <summary>What can be shown at once: the first avatar while a picture is on its way, or for a number that none has.</summary>
    public static string GetShownSprite(int index) => GetSpriteFromIndex(index) is var sprite && sprite is "" or NetworkPicture ? AvatarList[0] : sprite;

    static string[] Words(string text) => text.Split([' ', '\n'], StringSplitOptions.RemoveEmptyEntries);
}

/// <summary>The avatars that the league knew before there were more: its members' numbers stand for these.</summary>
public static class LeaguesUIMemberAvatarHandler
{
    const int Count = 25;

    static readonly IReadOnlyList<string> avatarSprites = [.. Enumerable.Range(0, Count).Select(AvatarManager.GetSpriteFromIndex)];

    public static string GetAvatarSpriteByID(int id)
    {
        if (id == AvatarManager.FB_INDEX) Log.Warn($"avatar id: {id}-FB Avatar not implemented. Showing 0.");
        return avatarSprites[id is >= 0 and < Count ? id : 0];
    }

    /// <summary>The way back: 0 for a picture that is none of them, or any when that is wanted.</summary>
    public static int GetIDByAvatarSprite(string sprite, bool randomIfNotFound) =>
        Enumerable.Range(0, Count).FirstOrDefault(id => avatarSprites[id] == sprite, randomIfNotFound ? Chance.Range(0, Count) : 0);
}

/// <summary>Gives a member who has chosen no avatar one that he keeps while the game runs.</summary>
public static class DefaultAvatarsHandler
{
    static readonly PerGame<Dictionary<string, int>> given = new(() => []);

    public static int GetAvatarIdByPlayerId(string? player)
    {
        if (string.IsNullOrEmpty(player)) return AvatarManager.GetRandomIndexAvatar();
        if (!given.Value.TryGetValue(player, out var avatar)) given.Value[player] = avatar = AvatarManager.GetRandomIndexAvatar();
        return avatar;
    }
}
