namespace Brightwin;

/// <summary>Lets an experience symbol fly from its cell to the player's level.</summary>
public sealed class FlyingExpSymbolHandler : MonoSingleton<FlyingExpSymbolHandler>
{
    const float FlightSeconds = 0.62f;

    public Template flyingSymbolPrefab;

    public void CreateFlyingEffect(int reel, int row)
    {
        if (Find.Tagged("RubyExpBar") is not { } bar) Log.Error("Did not find object with tag RubyExpBar to fly to");
        // a tall board takes its room
        else if (bar.IsInSight()) WinBoxes.Instance?.CreateFlyingGenericEffect(flyingSymbolPrefab, reel, row, bar.Position, null, FlightSeconds, true, Ease.QuadIn);
    }

    /// <summary>To be called when experience has flown off.</summary>
    /// <param name="delay">Seconds until it arrives.</param>
    public void OnAnimationEnd(float delay)
    {
        if (delay > 0) CallLater(nameof(End), delay);
        else End();
    }

    /// <summary>The experience may have reached a level; while another spin waits, that one's end will tell.</summary>
    public void End()
    {
        if (SlotMachine.Current.NextToken() == SpinType.NONE) PlayerScore.Instance?.CheckForLevelUp();
    }
}
