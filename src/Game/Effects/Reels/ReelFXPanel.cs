using System.Numerics;

namespace Brightwin;

/// <summary>One of the layers in which reel effects are drawn.</summary>
public sealed class ReelFXPanel : Component
{
    /// <summary>Whether the effects stand among the reels and not among the displays around them.</summary>
    public bool reelsCamera = true;

    ReelFXType.PanelLayers panelType = ReelFXType.PanelLayers.ReelsBackground;

    public void SetPanelType(ReelFXType.PanelLayers layer) => panelType = layer;

    /// <summary>Makes as many copies of an effect as it wants.</summary>
    public ReelFXType[] AddReelFX(ReelFXType prefab)
    {
        var machine = SlotMachine.Current;
        var made = new ReelFXType[prefab.instanceOptions switch
        {
            ReelFXType.InstanceOptions.PerReelMulti => machine.numberOfReels,
            ReelFXType.InstanceOptions.FullSymbols => machine.numberOfReels * machine.numberOfRows,
            _ => 1,
        }];
        for (var i = 0; i < made.Length; i++) made[i] = Add(prefab, i);
        return made;
    }

    ReelFXType Add(ReelFXType prefab, int index)
    {
        var copy = prefab.Object.Copy(Object);
        var effect = copy.Get<ReelFXType>()!;
        copy.Name = $"{prefab.Name} {index}";
        (copy.LocalRotation, copy.LocalScale) = (Vector3.Zero, Vector3.One);
        copy.Position = prefab.instanceOptions == ReelFXType.InstanceOptions.GlobalSingle ? Object.Position : Vector3.Zero;

        if (panelType == ReelFXType.PanelLayers.MainGameUI)
        {
            if (prefab.scaleToReelDifference) copy.Add<ScaleToReelDifference>();
            if (prefab.positionToReelDifference) copy.Add<PositionToReelDifference>();
        }

        effect.Settle(index, reelsCamera);
        copy.SetActive(prefab.activeOnStart);
        return effect;
    }
}
