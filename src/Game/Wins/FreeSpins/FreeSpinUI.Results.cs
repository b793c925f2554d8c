namespace Brightwin;

/// <summary>What the round has won.</summary>
public sealed partial class FreeSpinUI
{
    /// <summary>Takes the displays of the round away and shows its results.</summary>
    /// <param name="amount">0 = the total of the round.</param>
    public void SpinResults(decimal amount = 0)
    {
        SpinHUDSetActive(false);
        Handler.ShowResults(amount == 0 ? SlotMachine.Current.totalFreespinPayout : amount);
    }

    /// <summary>Ends a round without the results window: the bars come back, the balance counts up to what was won, and the player can spin.</summary>
    public void FinishedUIResult(decimal won = 0)
    {
        ShowControls();
        ReleaseBalance(won);
        SetFreeSpinStatus(FreeSpinStatus.Disabled);
    }

    /// <summary>Ends a round whose winnings another window has shown, or that has none, with all that "continue" in the results sets off.</summary>
    public void CollectResults()
    {
        if (freeSpinResults is { } results) results.Collect();
        else FinishedUIResult();
        NotificationCenter.Post(News.OnCloseFreeSpinResults);
    }

    /// <summary>Shows or hides the results window past the queue.</summary>
    public void ResultsUISetActive(bool active)
    {
        if (freeSpinResults is not { } results) return;
        results.Object.SetActive(active);
        results.continueButton.interactable = true;
    }

    /// <summary>Lets the results window have its turn among the windows.</summary>
    public void QueueResults(decimal amount)
    {
        if (freeSpinResults is not { } results)
        {
            Log.Error($"No Free Spin Results Bar... Add it to the {SlotMachine.Current.type} MachineTypeDefinition.");
            FinishedUIResult();
            return;
        }

        results.SetAmount(amount);
        results.spinsResultsLabel.text = Handler.ResultsText;
        QueuedWindowProxy.GenerateAndQueueProxy(this, new()
        {
            Priority = QConsts.FreeSpinResultsProxy,
            OfSpin = true,
            BackgroundType = WindowDarkenType.None,
            AllowClickThrough = true,
            ActivatedAction = () => ResultsUISetActive(true),
            CheckActiveCondition = () => results.Running,
            DeactivatedAction = () =>
            {
                if (results != null) ResultsUISetActive(false);
                NotificationCenter.Post(News.OnCloseFreeSpinResults);
            },
        });
    }
}
