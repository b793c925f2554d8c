/*
 * Once the reels are initialized, this builds one off-screen rig for each symbol that has a scene
 * and stores it under the symbol's code. A display asks HasSymbolFX, fetches the rig, and reports
 * its use through AddRenderCount and RemoveRenderCount. The rig's count switches its object on at
 * the first display and off after the last. ReelWinCycler sets the playing speed and, with each
 * highlighted line, restarts the scenes that run.
 */
namespace Brightwin;

/// <summary>Keeps the scenes of the machine's animated symbols. Each plays only while a display shows it.</summary>
public sealed class SymbolFXRenderManager : MonoSingleton<SymbolFXRenderManager>
{
    const string Folder = "SymbolFX/", Timer = "Load SymbolFX";

    /// <summary>The scenes stand in a row, far to the left of all that the screen shows.</summary>
    const float FirstPlace = -20, PlaceStep = -10;

    /// <summary>Wilds of several cells, which a machine may film as well.</summary>
    static readonly IReadOnlyDictionary<string, int> tallWilds = new Dictionary<string, int> { ["wi_2"] = 2, ["wi_3"] = 3 };

    static readonly PerGame<bool> switchedOn = new(true);

    public Template<SymbolFXRenderToTexture> renderToTexturePrefab;

    /// <summary>For the symbols that a machine lists in its animatedSymbols.</summary>
    public SymbolFXDefinition standardDefinition;

    /// <summary>
    /// Passed to each rig as the picture's width; the height follows from the symbol's shape and
    /// its rows, so 512 gives 1536 for three rows of square symbols.
    /// </summary>
    public int renderResolution = 512;

    /// <summary>Kept with the resolution; a picture has all the depth that it needs by itself.</summary>
    public BitDepth renderBitDepth;

    /// <summary>
    /// Its count also places the next rig, so taking entries out would let a later rig land on an
    /// earlier one.
    /// </summary>
    readonly Dictionary<string, SymbolFXRenderToTexture> loadedSymbolFX = [];

    /// <summary>How much of a picture tells what lies in front.</summary>
    public enum BitDepth { Zero, SixteenBit = 16, TwentyfourBit = 24 }

    /// <summary>Debug switch: without it all symbols stand still.</summary>
    public static ref bool isEnabled => ref switchedOn.Value;

    static float FirstSpeed => ReelWinCycler.Instance?.initialResultsSpeed ?? 1;

    /// <summary>
    /// False for every symbol while the switch is off, which makes SymbolFXDisplay keep the plain
    /// picture.
    /// </summary>
    public bool HasSymbolFX(string symbol) => isEnabled && loadedSymbolFX.ContainsKey(symbol);

    /// <summary>
    /// Logs an error and returns null for a symbol without a rig, so ask HasSymbolFX first.
    /// </summary>
    public SymbolFXRenderToTexture? GetSymbolFXRenderToTexture(string symbol)
    {
        if (!loadedSymbolFX.TryGetValue(symbol, out var rig)) Log.Error("Error: Unable to get SymbolFXRenderToTexture for symbol " + symbol);
        return rig;
    }

    public void AddRenderCount(SymbolFXRenderToTexture rig)
    {
        // Only the step from 0 to 1 starts the scene; a second display joins it where it is,
        // without a restart.
        if (rig.useageCount++ > 0) return;
        rig.Object.SetActive(true);
        rig.ResetAnimation(FirstSpeed);
    }

    public void RemoveRenderCount(SymbolFXRenderToTexture rig)
    {
        // Held at 0, because from -1 the next display would only bring the count to 0, and the one
        // after it would restart the scene.
        rig.useageCount = Math.Max(0, rig.useageCount - 1);
        if (rig.useageCount == 0 && !rig.Destroyed) rig.Object.SetActive(false);
    }

    public void RemoveRenderCount(string symbol)
    {
        if (loadedSymbolFX.TryGetValue(symbol, out var rig)) RemoveRenderCount(rig);
    }

    /// <summary>Lets a scene play that no display counts.</summary>
    public void ActiveRenderToTextures(string symbol)
    {
        // The count stays as it is, so a later RemoveRenderCount that leaves it at 0 switches the
        // scene off again.
        if (loadedSymbolFX.TryGetValue(symbol, out var rig)) rig.Object.SetActive(true);
    }

    /// <summary>Gives all winning symbols their plain pictures back.</summary>
    public void DisableAllSymbolFXDisplays()
    {
        var machine = SlotMachine.Current;
        for (var reel = 0; reel < machine.numberOfReels; reel++)
            for (var row = 0; row < machine.numberOfRows; row++)
                WinBoxes.Instance?.GetWinBoxHighlighter(reel, row)?.symbolFXDisplay?.Clear();
    }

    public void DisableAllRenderToTextures()
    {
        // Counts are kept: a rig still counted at 2 isn't switched on by a third AddRenderCount,
        // only after falling to 0 first.
        foreach (var rig in loadedSymbolFX.Values) rig.Object.SetActive(false);
    }

    public void OnAnimationSpeedChanged()
    {
        foreach (var rig in loadedSymbolFX.Values) rig.SetSpeed(FirstSpeed);
    }

    public void SetRenderResolution(int resolution, BitDepth bitDepth)
    {
        (renderResolution, renderBitDepth) = (resolution, bitDepth);
        // Each rig disposes its old pictures here; displays take the new ones in their next
        // OnLateUpdate.
        foreach (var rig in loadedSymbolFX.Values) rig.CreateTextures(resolution);
    }

    public string GetRenderInfo() => "<b>SymbolFX RenderToTextures:</b>\n"
        + string.Concat(loadedSymbolFX.Select(static rig => $"<b>{rig.Key}</b> Active: {rig.Value.Object.Active}   Usage count: {rig.Value.useageCount}\n"));

    protected override void InitMonoSingleton() => NotificationCenter.Observe(this, News.OnReelsInitialized);

    void OnReelsInitialized()
    {
        var level = LevelManager.CurrentLevel;
        LoadTimer.Instance.StartTimer(Timer);
        foreach (var symbol in SlotMachine.Current.allSymbols.Union(level.animatedSymbols))
        {
            // A symbol's own definition wins; the standard one serves only symbols listed in
            // animatedSymbols.
            var own = SlotsResources.Load<SymbolFXDefinition>($"{Folder}{level.levelName}-{symbol}");
            if (own is not null || level.animatedSymbols.Contains(symbol)) AddSymbolFXRenderToTexture(symbol, own ?? standardDefinition);
        }
        foreach (var (symbol, rows) in tallWilds)
            if (SlotsResources.Load<SymbolFXDefinition>($"{Folder}{level.levelName}-{symbol}") is { } tall) AddSymbolFXRenderToTexture(symbol, tall, rows);
        LoadTimer.Instance.StopTimer(Timer);

        if (loadedSymbolFX.Count == 0 || ReelWinCycler.Instance is not { } cycler) return;
        level.IsAnimated = true;
        cycler.cycleSpeed = 1;
        cycler.onWinLineHighlighted.Add(OnLineHighlightChange);
    }

    void AddSymbolFXRenderToTexture(string symbol, SymbolFXDefinition definition, int rows = 1)
    {
        if (loadedSymbolFX.ContainsKey(symbol))
        {
            Log.Error($"SymbolFX {LevelManager.CurrentLevel.levelName}-{symbol} already loaded");
            return;
        }

        var rig = renderToTexturePrefab.Copy(Object);
        rig.Object.Name = $"{renderToTexturePrefab.Name}({symbol})";
        // Read before the rig is stored, so the first stands at -20, the second at -30, the third
        // at -40.
        rig.Object.Position = new(FirstPlace + PlaceStep * loadedSymbolFX.Count, 0, 0);
        rig.Initialize(symbol, definition, rows, renderResolution);
        loadedSymbolFX[symbol] = rig;
    }

    void OnLineHighlightChange()
    {
        // Idle rigs are passed over, as AddRenderCount restarts them when they are next shown.
        foreach (var rig in loadedSymbolFX.Values)
            if (rig.Object.Active) rig.ResetAnimation(ReelWinCycler.Instance!.cycleSpeed);
    }
}
