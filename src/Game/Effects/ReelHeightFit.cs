using System.Numerics;

namespace Brightwin;

/// <summary>Stretches a part of an effect to the reel as the machine shows it.</summary>
sealed class ReelHeightFit(SceneObject part)
{
    readonly Vector3 position = part.LocalPosition, scale = part.LocalScale;

    public void Apply(int reelNumber)
    {
        var machine = SlotsEngine.Instance.machine;
        var (shift, x, y) = LookOf(machine);
        var place = shift is { } up ? new Vector3(0, up, 0) : position;
        var (height, rows) = HeightOf(machine, reelNumber);

        if (height != rows)
        {
            y *= height / (float)rows;
            var level = LevelManager.CurrentLevel;
            // the short reel stands on the same ground as the others, and the effect is centred on the board
            if (machine.type != MachineType.ReraZadir) place.Y += level.symbolScale * level.symbolHeight * (rows - height) * 0.5f;
        }

        if (machine.type == MachineType.BeatTheDealer) y *= 0.75f;
        part.LocalPosition = place;
        part.LocalScale = scale * new Vector3(x, y, 1);
    }

    /// <summary>Height of the part's place, if the machine moves it, and the factors on its width and height.</summary>
    static (float? Y, float ScaleX, float ScaleY) LookOf(SlotMachine machine) => machine.type switch
    {
        MachineType.Racetrack => (-5, 1.52f, 0.82f),
        MachineType.ZizAdozi => (5, 1.4f, 1.14f),
        MachineType.ZidazirFactory => (-5, 1.52f, 0.91f),
        MachineType.ZidazirSevens => (-6, 1.62f, 0.95f),
        MachineType.VudovevIriror => (null, 1.09f, 0.79f),
        MachineType.Volcano => (null, 1.1f, 0.77f),
        MachineType.Zeve5 => (null, 1.1f, 1.25f),
        MachineType.ThreeReelWays => (null, 1.4f, 0.8f),
        _ => machine.numberOfReels == 3 ? (null, 1.4f, 1.03f) : (null, 1, 1),
    };

    static (int Height, int Rows) HeightOf(SlotMachine machine, int reelNumber) => machine.type switch
    {
        MachineType.Zeradezuv or MachineType.ZappingLines => (machine.ReelHeight(reelNumber), machine.numberOfRows),
        MachineType.ReraZadir => (machine.currentReelsHeight, 3),
        _ => (1, 1),
    };
}
