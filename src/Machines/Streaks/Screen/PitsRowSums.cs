using System.Numerics;

namespace Brightwin.Machines;

/// <summary>Says under each winning row how its prize comes about, until the next spin.</summary>
public sealed class PitsRowSums : Component
{
    /// <summary>One for each row, each around its label.</summary>
    public SceneObject[] sums = [];

    public void Show(PitsSlotMachine machine)
    {
        for (var row = 0; row < sums.Length; row++)
        {
            var text = machine.SumOf(row);
            sums[row].SetActive(text != "");
            if (text == "") continue;
            sums[row].GetBelow<Label>()!.text = text;
            sums[row].Position = BoardSpace.Over(machine.numberOfReels / 2, row, sums[row]);
            sums[row].LocalPosition -= new Vector3(0, BoardSpace.Cell.Y / 2, 0);
        }
    }

    protected override void OnCreate() => NotificationCenter.Observe(this, nameof(OnSpinStarted));

    void OnSpinStarted()
    {
        foreach (var sum in sums) sum.SetActive(false);
    }
}
