namespace Brightwin;

/// <summary>Fire all around the reels, or magic on a machine that asks for it.</summary>
public sealed class ReelFXTypeFlamingReelBorder : ReelFXType
{
    public SceneObject[] fireEffects = [], magicEffect = [];

    public override void Play()
    {
        base.Play();
        var magic = LevelManager.CurrentLevel.burnsWithMagic;
        foreach (var fire in fireEffects) fire.SetActive(!magic);
        foreach (var spell in magicEffect) spell.SetActive(magic);
    }
}
