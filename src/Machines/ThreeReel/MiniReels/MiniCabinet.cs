using System.Collections;
using System.Numerics;

namespace Brightwin.Machines;

/// <summary>Shows the spin of one small machine: its reels run down its own strips to its stops, then its lines and its win light up.</summary>
public sealed class MiniCabinet : Component
{
    /// <summary>The machine's art has the small symbols under their codes with this before them.</summary>
    const string ArtPrefix = "m";

    const int Reels = 3, Rows = 3, CellsOfReel = Rows + 1;
    const float SymbolsPerSecond = 13, SecondsBetweenReels = 0.28f, SecondsToBrake = 0.3f, Dimmed = 0.28f;

    /// <summary>Reel after reel from the top; the last of each slides in from below.</summary>
    public Sprite[] cells = [];

    /// <summary>Two for each line.</summary>
    public Sprite[] strokes = [];

    public Vector2 pitch = new(140, 120);
    public Label linesLabel, winLabel;

    /// <summary>Is active after a win.</summary>
    public SceneObject winLights;

    VuraDidazuBonus9Line mini;

    public bool IsSpinning { get; private set; }

    /// <param name="seconds">Until the first reel stands.</param>
    public void Spin(VuraDidazuBonus9Line machine, float seconds)
    {
        mini = machine;
        IsSpinning = true;
        linesLabel.text = string.Format(Localization.Localize("x_lines", "{0} LINES", mini.numberOfLines == 1), mini.numberOfLines);
        winLabel.text = "";
        winLights.SetActive(false);
        foreach (var stroke in strokes) stroke.Enabled = false;
        foreach (var cell in cells) cell.alpha = 1;
        StartRoutine(Turn(Time.Now + seconds));
    }

    IEnumerator Turn(double firstStop)
    {
        for (var standing = 0; standing < Reels;)
        {
            for (var reel = standing; reel < Reels; reel++)
            {
                var left = (float)Math.Max(0, firstStop + reel * SecondsBetweenReels - Time.Now);
                ShowReel(reel, mini.stops[reel] + SymbolsToGo(left));
                if (left > 0) continue;
                standing++;
                SlotsSoundManager.PlaySFX(MachineSoundNormalType.reelStopSound);
            }

            yield return null;
        }

        ShowWin();
        IsSpinning = false;
    }

    static float SymbolsToGo(float seconds) =>
        SymbolsPerSecond * (seconds < SecondsToBrake ? seconds * seconds / (2 * SecondsToBrake) : seconds - SecondsToBrake / 2);

    /// <param name="position">The place on the strip that stands in the top row.</param>
    void ShowReel(int reel, float position)
    {
        var strip = mini.reelsData[reel];
        var top = (int)position;

        for (var row = 0; row < CellsOfReel; row++)
        {
            var (cell, code) = (cells[reel * CellsOfReel + row], ArtPrefix + strip[(top + row) % strip.Length]);
            (cell.atlas, cell.sprite) = (ReelSymbolAtlases.Get().CorrectAtlas(code), code);
            cell.Object.LocalPosition = new(PlaceOf(reel, row + top - position), 0);
        }
    }

    Vector2 PlaceOf(int reel, float row) => new Vector2(reel - 1, 1 - row) * pitch;

    void ShowWin()
    {
        for (var reel = 0; reel < Reels; reel++)
            for (var row = 0; row < Rows; row++)
                cells[reel * CellsOfReel + row].alpha = mini.slotWinningSymbols[reel, row] ? 1 : Dimmed;

        foreach (var (index, line) in mini.lineStrings.Index().Where(line => mini.lineCreditValues[line.Index] > 0))
            for (var reel = 0; reel < Reels - 1; reel++)
                Stretch(strokes[index * (Reels - 1) + reel], PlaceOf(reel, line[reel]), PlaceOf(reel + 1, line[reel + 1]));

        var won = mini.finalCreditPayout;
        winLabel.text = won > 0 ? won.InFull() : Localization.Localize("mini_reels_no_win");
        winLights.SetActive(won > 0);
    }

    static void Stretch(Sprite stroke, Vector2 from, Vector2 to)
    {
        var way = to - from;
        stroke.Enabled = true;
        stroke.Size = stroke.Size with { X = way.Length() };
        stroke.Object.LocalPosition = new((from + to) / 2, 0);
        stroke.Object.LocalRotation = new(0, 0, float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)));
    }
}
