namespace Brightwin;

/// <summary>Offers the machines on which the present challenge can be met.</summary>
public sealed class MapMachinesPopup : Component
{
    public MapMachineButton[] machineButtons = [];
    public UIGrid machineGridObject;
    public Label titleLabel, rewardLabel;

    /// <summary>Stand left and right of a machine that is the only one.</summary>
    public SceneObject companions;

    /// <summary>Says that any of several machines will do.</summary>
    public SceneObject choiceHint;

    public void LoadChallenge(AdventureChallenge challenge)
    {
        titleLabel.text = Localization.Format("adventure_challenge_x", challenge.challengeId);
        rewardLabel.ShowAmount(challenge.RewardAmountChallenge());

        // free play stays on the machine on which it was begun
        var bound = challenge.subType == AdventureModeEconomy.ChallengeSubType.SOURCE ? AdventureRecord.Current.PickedMachine : null;
        foreach (var (slot, button) in machineButtons.Index())
        {
            button.Object.SetActive(slot < challenge.machines.Length);
            if (slot < challenge.machines.Length) button.LoadMachine(challenge.machines[slot], isOpen: bound is null || bound == challenge.machines[slot].name);
        }

        machineGridObject.Reposition();
        var shown = Math.Min(challenge.machines.Length, machineButtons.Length);
        companions.SetActive(shown == 1);
        choiceHint.SetActive(shown > 1 && bound is null);
        machineGridObject.Object.LocalPosition = machineGridObject.Object.LocalPosition with { X = machineGridObject.cellWidth * (shown - 1) / -2 };
    }
}

/// <summary>One machine of a challenge with its task; a tap enters it, or fetches it first.</summary>
public sealed class MapMachineButton : Component
{
    /// <summary>The whole card can be tapped, not only the button on it.</summary>
    public Button card, button;
    public Label buttonLabel;
    public Texture machineLogo;
    public ChallengeTypeUI taskView;
    public Slider progress;

    LevelDefinition? levelDefinition;
    bool isOpen;

    public void LoadMachine(AdventureChallenge.AdventureMachine machine, bool isOpen)
    {
        (levelDefinition, this.isOpen) = (LevelManager.getLevelDefinition(machine.name, false), isOpen);
        if (levelDefinition is null) Log.Error("MapMachineButton: Machine not found: " + machine.name);
        else machineLogo.picture = machine.name + "_tile";
        machineLogo.Object.SetActive(levelDefinition is not null);

        taskView.Show(machine, SlotsResources.Load<Atlas>(machine.name + "_symbols"));
        progress.Object.SetActive(machine.Progress > 0);
        progress.value = (float)machine.Progress;
        ShowState();
    }

    // the symbols are wanted again when the machine opens
    protected override void OnDisable()
    {
        if (levelDefinition is not null && !LevelManager.transitionStarted) LateAssets.Release(levelDefinition.levelName);
    }

    // a download ends in its own time
    protected override void OnUpdate()
    {
        if (levelDefinition is { downloadOnly: true }) ShowState();
    }

    void ShowState()
    {
        var isLoading = levelDefinition is not null && MachineLoader.IsDownloading(levelDefinition.levelName);
        button.interactable = card.interactable = isOpen && levelDefinition is not null && !isLoading;
        buttonLabel.text = levelDefinition is null ? "NOT FOUND"
            : Localization.Localize(isLoading ? "loading_upper" : MachineLoader.MachineLoaded(levelDefinition) ? "play" : "download_upper");
    }

    void OnClickMachine()
    {
        if (!button.interactable || LevelManager.transitionStarted || levelDefinition is not { levelName: var name }) return;
        AdventureRecord.Current.Pick(name);
        if (MachineLoader.MachineLoaded(levelDefinition)) AdventureModeManager.Instance!.LoadChallengeMachine(name);
        else MachineLoader.Instance.LoadMachineBundle(name);
    }
}
