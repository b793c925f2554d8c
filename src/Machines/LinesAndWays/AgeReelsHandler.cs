namespace Brightwin.Machines;

/// <summary>The machines of the Age series tell when a free spin has won more of them.</summary>
public abstract class AgeReelsHandler : MachineReelsHandler
{
    public override void SpinEnded() => AnnounceExtraSpins();
}

public sealed class Age1ReelsHandler : AgeReelsHandler;

public sealed class Age2ReelsHandler : AgeReelsHandler;

public sealed class Age3ReelsHandler : AgeReelsHandler;

public sealed class Age4ReelsHandler : AgeReelsHandler;
