namespace Brightwin;

/// <summary>Says which images of its window show the pictures of a pack: by the pack's name, then by the picture's name in it.</summary>
public sealed class UGUIDLC : Component
{
    public List<NameToNameImgsPair> DLC_Assets = [];

    public NameToNameImgsPair? GetBundleSet(string packName) => DLC_Assets.Find(set => set.Key == packName);

    public NameImgsPair? GetImagesPair(string packName, string assetName) => GetBundleSet(packName)?.Value.Find(images => images.Key == assetName);
}

/// <summary>The images of each picture of a pack.</summary>
public sealed class NameToNameImgsPair
{
    public string Key = "";
    public List<NameImgsPair> Value = [];
}

/// <summary>The images that show one picture.</summary>
public sealed class NameImgsPair
{
    public string Key = "";
    public List<Sprite> Value = [];
}
