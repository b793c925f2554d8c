namespace Brightwin;

/// <summary>A window about a release event, with logo and scenery of its machine and, if it has a place for it, its clock.</summary>
public abstract class ReleaseEventWindow : FrameSkipper, HasSample, HasEnd
{
    public SetUITextureToMachineLogo machineTexture;
    public Label? timerLabel;

    /// <summary>The event to show the next time, in place of the usual one.</summary>
    public ReleaseEvent? Given { get; set; }

    List<ReleaseEventRankedPlayer>? shownPlayers;

    public bool IsOver => (Running ? Shown : Given ?? Usual) is not { } one || (one.WasOver && !ShowsResults);

    protected ReleaseEvent Shown { get; private set; }

    protected virtual ReleaseEvent? Usual => ReleaseEventManager.Current;

    /// <summary>It tells of an event that has ended. The others close with theirs.</summary>
    protected virtual bool ShowsResults => false;

    public void FillWithSample()
    {
        const int players = 100, ownPlace = 4, ownLevel = 18;
        const float packsWon = 4.7f;
        string[] names = ["Greta M.", "Luis P.", "Yuki T.", "Femi A.", "Olga R.", "Colin B.", "Tess W.", "Amir K."];
        var rows = Enumerable.Range(1, players).Select(place => new Dictionary<string, object?>
        {
            ["m_id"] = place == ownPlace ? App.Player.id : "rival",
            ["name"] = names[place % names.Length],
            ["avatar"] = place,
            ["f_level"] = Math.Max(ownLevel + (place < ownPlace ? 2 * (ownPlace - place) : (ownPlace - place) / 8), 1),
        });
        var data = new Dictionary<string, object?> { ["rank_count"] = 7, ["leaderBoard"] = rows.ToList() };
        var machine = LevelManager.Instance!.EasyMachines.Keys.First();
        Given = new(new() { machineName = machine, timeEnd = DateTimeCheat.UtcNow.AddHours(79.3), eventDataJson = Json.Serialize(data) })
        {
            myTotalWinnings = CreditPacks.First * (decimal)packsWon,
        };
    }

    /// <summary>Runs again with each news of the standings.</summary>
    protected abstract void Fill();

    protected override void OnEnable()
    {
        (Shown, Given) = ((Given ?? Usual)!, null);
        machineTexture.SetLogoToMachine(Shown.machineName);
        foreach (var picture in Object.GetAllBelow<MachinePicture>(withInactive: true)) picture.Show(Shown.machineName);
        shownPlayers = null;
        UpdateLogic();
    }

    protected override void UpdateLogic()
    {
        if (timerLabel != null) timerLabel.text = Shown.TimeLeftText;
        if (shownPlayers == Shown.Top100Players) return;
        shownPlayers = Shown.Top100Players;
        Fill();
    }
}
