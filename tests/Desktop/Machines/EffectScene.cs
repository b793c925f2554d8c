namespace Brightwin.Tests;

/// <summary>The real machine scene, for effects that a test plays in place of a machine's reels handler.</summary>
public abstract class EffectScene : RealScenes
{
    protected EffectScene() => App.Player.level = 20;

    protected static ReelsManager Reels => ReelsManager.Instance!;

    protected static ReelFXRoot Effects => Reels.reelFX!;

    /// <summary>Enters a machine and waits until its reels are in full view.</summary>
    protected void Open(string machine = "Knight")
    {
        Enter(machine);
        Wait(2);
    }

    protected static string Shown(int reel, int row) => Reels.reels[reel].GetSymbolName(row);

    protected static WinBoxHighlighter Box(int reel, int row) => WinBoxes.Instance!.GetWinBoxHighlighter(reel, row)!;

    protected static void PutOnTop(int reel, int row, string symbol) =>
        Box(reel, row).ActivateTopSymbol(symbol, setSprite: true, playStartEffect: true, playAnimationEffect: false, preHighlight: false);

    protected static T Widget<T>(string template) where T : Component => Resources.Load<Template<T>>(template)!.Copy(FreeSpinUI.Instance!.Object);

    protected static void AssertNoErrors() => Assert.All(Log.Lines, line => Assert.True(line.Kind < LogKind.Error, line.Text));
}
