using static Brightwin.Machines.VudezEviziSymbolEffects;

namespace Brightwin.Machines;

/// <summary>Gives each cell the look that the machine's ice asks for.</summary>
public sealed class MeltyReelEffectHandler() : FeatureEffectHandler<ReelFXTypeMeltySymbols>("MeltySymbolEffects (ReelFX)")
{
    static VudezEviziSlotMachine Thaw => (VudezEviziSlotMachine)SlotMachine.Current;

    public void SetFrozenSymbols() => SetAll((reel, row) => Thaw.frozenSymbols[reel, row] ? EffectStage.BLOCKED : EffectStage.DEATH);

    public void ForceFreeAllSymbols() => SetAll(static (_, _) => EffectStage.DEATH);

    public override void ClearSpin() => ForceFreeAllSymbols();

    public void SetMeltedSymbols()
    {
        var melted = ReelsManager.CellsOf(Thaw.meltedSymbols).ToList();
        foreach (var cell in melted) Effect(cell.column).symbolInColumn[cell.row].SetStage(EffectStage.MELTED);
        if (melted.Count > 0) SlotsSoundManager.PlaySound(SlotsSoundManager.reels.vudezEviziSpecialSymbolSound, SoundCaps.Feature, false);
    }

    protected override void OnStart()
    {
        for (var reel = 0; reel < SlotMachine.Current.numberOfReels; reel++) Play(reel);
        SetFrozenSymbols();
    }

    void SetAll(Func<int, int, EffectStage> stageOf)
    {
        for (var reel = 0; reel < SlotMachine.Current.numberOfReels; reel++)
            for (var row = 0; row < SlotMachine.Current.numberOfRows; row++)
                Effect(reel).symbolInColumn[row].SetStage(stageOf(reel, row));
    }
}

/// <summary>The ice over one reel.</summary>
public sealed class ReelFXTypeMeltySymbols : ReelFXType
{
    /// <summary>From the top.</summary>
    public VudezEviziSymbolEffects[] symbolInColumn = [];

    protected override void OnCreate() => NotificationCenter.Observe(this, nameof(OnFullScreenToggle));

    void OnFullScreenToggle(Notification notification)
    {
        foreach (var cell in symbolInColumn) cell.SetEmission(!notification.Get<bool>(FullScreenManager.screenKey));
    }
}

/// <summary>The ice over one cell: a block, the water that it leaves, or nothing.</summary>
public sealed class VudezEviziSymbolEffects : Component
{
    public SceneObject block, water;

    /// <summary>The block as it runs away; it plays whenever it is shown.</summary>
    public SceneObject melting;

    public ParticleSystem splash;

    /// <summary>A second layer of the block, for ice that <see cref="hasBlockTransparency"/>.</summary>
    public SceneObject? transparentObject;

    public bool hasBlockTransparency;

    public enum EffectStage { NONE = -1, DEATH, MELTED, BLOCKED }

    public EffectStage currentStage { get; private set; } = EffectStage.NONE;

    public void SetStage(EffectStage stage)
    {
        if (stage == currentStage) return;
        currentStage = stage;
        Show(stage, hasBlockTransparency);
        if (stage == EffectStage.MELTED && !FullScreenManager.isFullScreenView) splash.Play();
    }

    /// <summary>Plays the cell's look from its start, without its second layer.</summary>
    public void RePlayCurrentEffect()
    {
        Show(EffectStage.NONE, false);
        Show(currentStage, false);
        if (currentStage == EffectStage.MELTED) splash.Play();
    }

    /// <summary>Lets particles come or not, also those of an effect that plays already.</summary>
    public void SetEmission(bool allowed)
    {
        foreach (var particles in Object.GetAllBelow<ParticleSystem>(withInactive: true)) particles.emission = allowed;
    }

    void Show(EffectStage stage, bool fullBlock)
    {
        block.SetActive(stage == EffectStage.BLOCKED);
        transparentObject?.SetActive(stage == EffectStage.BLOCKED && fullBlock);
        water.SetActive(stage == EffectStage.MELTED);
        melting.SetActive(stage == EffectStage.MELTED);
    }
}
