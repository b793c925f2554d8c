using System.Collections;
using System.Numerics;

namespace Brightwin;

/// <summary>Gives its texture the background of the current machine, and that of its feature while one runs.</summary>
public sealed class SetTextureBasedOnLevel : Component
{
    public enum When { Awake, Start, AfterFirstFrame }

    public When whenToApply;

    /// <summary>Shows only a part of the background, counted in parts of it from its left lower corner.</summary>
    public bool applyCustomOffset;
    public Vector2 textureUVOffset, textureUVScale = Vector2.One;

    Routine? change;

    public bool hasFeatureBackground { get; private set; }

    static string Background => LevelManager.CurrentLevel.backgroundSetName;

    static string FeatureBackground => Background + "_Feature";

    /// <summary>What the next spin is played before.</summary>
    static string Next => SlotMachine.Current.showsFeatureBackground ? FeatureBackground : Background;

    /// <summary>A new level's window may come first.</summary>
    static bool IsRoundToBeAnnounced => FreeSpinUI.Instance is { status: FreeSpinStatus.WaitingToShowFreeSpinStart };

    public void Apply()
    {
        if (!Show(Background)) Log.Error($"Did not load {LevelManager.CurrentLevel.displayName}'s background texture ({Background})");
        if (MachineScenery.Find(FeatureBackground) is null) return;
        hasFeatureBackground = true;
        NotificationCenter.Observe(this, News.OnSpinStarted, News.OnSlotsEngine_SpinEnded, News.OnSpinEnded, News.OnFreeSpinsStart);
    }

    protected override void OnCreate()
    {
        if (whenToApply == When.Awake) Apply();
    }

    protected override void OnStart()
    {
        if (whenToApply == When.Start) Apply();
        else if (whenToApply == When.AfterFirstFrame) StartRoutine(ApplyLater());
    }

    IEnumerator ApplyLater()
    {
        yield return null;
        Apply();
    }

    // most visits never see the feature, but it may have to be painted and this spin may win it
    void OnSpinStarted() => LateAssets.Rehearse(MachineScenery.Find(FeatureBackground)!);

    void OnSlotsEngine_SpinEnded() => LateAssets.Begin(MachineScenery.Find(Next)!);

    void OnSpinEnded() => Change();

    // a replayed round follows its results, and no spin
    void OnFreeSpinsStart() => Change();

    void Change()
    {
        StopRoutine(change);
        change = StartRoutine(ChangeWhenTold(Next));
    }

    /// <summary>A win is told where it was won: a round's scenery comes with the round's announcement, and stays until its results.</summary>
    IEnumerator ChangeWhenTold(string background)
    {
        while (WinTelling.IsOn || (background == Background ? FreeSpinUI.IsRoundPlaying : IsRoundToBeAnnounced)) yield return null;
        Show(background);
    }

    bool Show(string background)
    {
        if (applyCustomOffset) Get<Texture>()!.uvRect = new(textureUVOffset, textureUVScale.X, textureUVScale.Y);
        return Object.GetOrAdd<MachineScenery>().Show(background);
    }
}
