namespace Brightwin;

/// <summary>An effect that the machine on the screen can show, with the copies that were made of it.</summary>
sealed class LoadedReelFX(ReelFXType prefab)
{
    public ReelFXType reelFXPrefab => prefab;

    /// <summary>The exact class, by which the effect is found.</summary>
    public Type type { get; } = prefab.GetType();

    /// <summary>In the order of the reels.</summary>
    public ReelFXType[] instances { get; set; } = [];

    public ReelFXType? For(int reelNumber) => prefab.instanceOptions switch
    {
        ReelFXType.InstanceOptions.PerReelSolo or ReelFXType.InstanceOptions.GlobalSingle => instances.FirstOrDefault(),
        _ => reelNumber >= 0 && reelNumber < instances.Length ? instances[reelNumber] : null,
    };
}
