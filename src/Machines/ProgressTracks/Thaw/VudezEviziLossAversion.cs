namespace Brightwin.Machines;

/// <summary>Shows a player who wants to leave how much ice he has melted, for it will all be back.</summary>
public sealed class VudezEviziLossAversion : Component, HasSample
{
    /// <summary>One for each cell, reel after reel; on where no ice is.</summary>
    public OnOffSwitcher[] meltyLossCheck = [];

    bool isSample;

    public void FillWithSample()
    {
        isSample = true;
        for (var cell = 0; cell < meltyLossCheck.Length; cell++) meltyLossCheck[cell].Setup(cell % 3 == 1 || cell % 4 == 2);
    }

    public void Leave()
    {
        Object.SetActive(false);
        if (!isSample) NotificationCenter.Post(News.LeaveGameScene, this);
    }

    protected override void OnEnable()
    {
        if (SlotMachine.Current is not VudezEviziSlotMachine machine)
        {
            if (!isSample) Object.SetActive(false);
            return;
        }
        for (var cell = 0; cell < meltyLossCheck.Length; cell++)
            meltyLossCheck[cell].Setup(!machine.frozenSymbols[cell / machine.numberOfRows, cell % machine.numberOfRows]);
    }
}
