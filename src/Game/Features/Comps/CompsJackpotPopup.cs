/*
 * Runs the pick game from laying out the covered prizes to paying the jackpot. A tapped prize
 * hands itself to the popup's Pick, which draws a kind from the pool in the comps state, so a
 * prize has no kind until it is uncovered. The pool has to be filled in OnStart before the first
 * draw. Once a kind is decided, a routine shows the result, uncovers the rest and brings the
 * collect button.
 */
using System.Collections;

namespace Brightwin;

/// <summary>The pick game of the comps: the first jackpot to be uncovered three times is won.</summary>
public sealed class CompsJackpotPopup : Component
{
    const float SecondsBetweenPrizes = 0.1f, SecondsToResult = 1, SecondsToRest = 2, SecondsOfCoins = 2.5f;

    public List<CompsJackpotPrize> prizes = [];

    /// <summary>Over the four jackpots: the light of the one that is won, the shade of the others.</summary>
    public List<SceneObject> Glow = [], FadeOut = [];

    public SceneObject HelpTxt;
    public Button CollectBtn;
    public ParticleSystem CoinRainPS;

    bool isDecided;

    static CompsManager Comps => CompsManager.Instance!;

    public void Pick(CompsJackpotPrize prize)
    {
        // A second draw for the same prize would shrink the pool again and count towards the
        // three.
        if (isDecided || prize.Kind is not null) return;
        var kind = Comps.currentState.DrawPrize();
        prize.ShowPrize(kind, "open");
        // The third of a kind also stores the winnings here, before the animation, so PayLeftovers
        // can still pay them if the window is lost.
        isDecided = Comps.currentState.CheckForWin(kind);
        foreach (var other in prizes) other.Get<Button>()!.Enabled = !isDecided && other.Kind is null;
        if (isDecided) StartRoutine(GameFinishedAnimation(kind));
    }

    protected override void OnStart()
    {
        Comps.currentState.EnterJackpot();
        StartRoutine(Serve());
    }

    IEnumerator Serve()
    {
        foreach (var prize in prizes)
        {
            yield return Wait.Seconds(SecondsBetweenPrizes);
            prize.Object.SetActive(true);
        }
    }

    IEnumerator GameFinishedAnimation(int won)
    {
        yield return Wait.Seconds(SecondsToResult);
        foreach (var prize in prizes) prize.anim.Play(prize.Kind == won ? "win" : "fade");
        // Both lists are indexed by kind: if 2 is won, Glow[2] lights up and FadeOut 0, 1 and 3
        // darken.
        for (var kind = 0; kind < CompsRules.JackpotKinds; kind++) (kind == won ? Glow : FadeOut)[kind].SetActive(true);

        yield return Wait.Seconds(SecondsToRest);
        // These draws empty the pool further but skip CheckForWin, so they can't change the stored
        // jackpot.
        foreach (var prize in prizes.Where(prize => prize.Kind is null)) prize.ShowPrize(Comps.currentState.DrawPrize(), "openFade");
        HelpTxt.SetActive(false);
        CollectBtn.Object.SetActive(true);
    }

    void OnCollectBtnClick()
    {
        CollectBtn.interactable = false;
        CoinRainPS.Play();
        CoinsEffects.Instance.ShowBank();
        // This replaces the comps state, pool included, so all draws must be done by now.
        Comps.CollectFromJackpot(Wallet.ShownByCaller);
        CoinsEffects.Instance.PlayEffect(Glow.Find(light => light.ActiveSelf)!, null, hideBank: true);
        CallLater(nameof(Leave), SecondsOfCoins);
    }

    void Leave() => Object.SetActive(false);
}

/// <summary>One covered prize of the pick game.</summary>
public sealed class CompsJackpotPrize : Component
{
    public Animator anim;
    public Sprite medal;

    /// <summary>The sprites of the jackpots, from Mini to Grand.</summary>
    public string[] medals = [];

    /// <summary>Null while it is covered.</summary>
    public int? Kind { get; private set; }

    public void ShowPrize(int kind, string clip)
    {
        Kind = kind;
        medal.sprite = medals[kind];
        medal.Object.SetActive(true);
        anim.Play(clip);
    }

    void OnPrizeClick() => Object.GetAbove<CompsJackpotPopup>()!.Pick(this);
}
