using static Brightwin.AdventureChallengeDefinition;

namespace Brightwin;

/// <summary>A challenge on the map: its number, a picture of its kind, and whether it is done, due or still closed.</summary>
public sealed class MapChallengeItem : Component
{
    public Label challengeLabel;

    /// <summary>A picture for each type of challenge, in the order of the types.</summary>
    public SceneObject[] catItems = [];

    /// <summary>What is shown with each status, in their order.</summary>
    public SceneObject[] statusItems = [];

    /// <summary>The machine that the challenge introduces.</summary>
    public Texture machineTexture;

    public SceneObject challengeGroup, toBeContinuedItem;
    public @shake shakeFx;

    /// <summary>Of the picture of a challenge that is still closed.</summary>
    public Color lockedColor = Color.White;

    AdventureChallengeDefinition? challenge;

    /// <param name="shown">None stands for those that are still to come.</param>
    public void LoadChallenge(AdventureChallengeDefinition? shown)
    {
        challenge = shown;
        Object.Name = $"Challenge{shown?.challengeID}";
        challengeGroup.SetActive(shown is not null);
        toBeContinuedItem.SetActive(shown is null);
        if (shown is null) return;

        challengeLabel.text = $"{shown.challengeID}";
        foreach (var (type, item) in catItems.Index()) item.SetActive(type == (int)shown.type);
        var machine = LevelManager.getLevelDefinition(shown.Introduces ?? "", false);
        machineTexture.Object.SetActive(machine is not null);
        if (machine is not null) machineTexture.picture = machine.levelName + "_tile";
    }

    public void UpdateStatus()
    {
        if (challenge is not { status: var status }) return;
        foreach (var (index, item) in statusItems.Index()) item.SetActive(index == (int)status);
        foreach (var picture in catItems[(int)challenge.type].GetAllBelow<Widget>(withInactive: true)) picture.color = status == Status.LOCKED ? lockedColor : Color.White;
    }

    void OnClick()
    {
        if (challenge?.status == Status.CURRENT) Object.GetAbove<AdventureModeMap>()!.ShowMachinePopup();
        else if (challenge?.status == Status.LOCKED && !shakeFx.isShaking) shakeFx.ShakeNow();
    }
}
