namespace Brightwin.Machines;

/// <summary>The badge after a row's last card: its total, in the colour of how it stands against the dealer.</summary>
public sealed class BeatTheDealerRowValueUI : Component
{
    const float SecondsToColor = 0.1f, SecondsBeforeColor = 0.15f;

    public Label valueLabel, multLabel;
    public Sprite badgeWidget;

    /// <summary>Shown for a loss, and for a hand that pays double.</summary>
    public SceneObject bustRoot, multRoot;

    public Color winColor = new(0, 1, 0), pushColor = new(0, 0, 1), lossColor = new(1, 0, 0);

    public void SetValue(int valueAmount, SymbolCoordinates lastCard, BeatTheDealerUI.HandStatus playerStanding, int mult)
    {
        Object.StayOver(lastCard.column, lastCard.row, new(BoardSpace.Cell.X / 2, 0, 0));
        Object.SetActive(true);
        (valueLabel.text, multLabel.text) = (valueAmount.ToString(), mult + "X");
        bustRoot.SetActive(playerStanding == BeatTheDealerUI.HandStatus.Loss);
        multRoot.SetActive(mult >= 2);

        badgeWidget.color = Color.Black;
        Color[] colors = [lossColor, pushColor, winColor];
        badgeWidget.Object.ColorTo(colors[(int)playerStanding], SecondsToColor).Delay(SecondsBeforeColor);
    }
}

/// <summary>Lists the dealer's multipliers on its label, from his highest total down.</summary>
public sealed class BeatTheDealerPaysHelpLabel : Component
{
    public int firstValue, lastValue;

    protected override void OnStart()
    {
        if (SlotMachine.Current is not BeatTheDealerSlotMachine machine) return;
        var totals = Enumerable.Range(firstValue, lastValue - firstValue + 1).Reverse();
        Get<Label>()!.text = string.Join('\n', totals.Select(total => machine.dealerPayoutMults[total] + "X"));
    }
}
