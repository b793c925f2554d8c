/*
 * Shows the dealer's cards and the rows' totals from results that BeatTheDealerSlotMachine has
 * already worked out, so the hand must be dealt before OnSpinStarted runs. A paid spin starts
 * DealerSpinning, which uncovers the cards one after the other, and OnSpinCancelled jumps to its
 * end. As reels stop, OnEngineReelStopping puts a badge on each finished hand and shades the cards
 * after it. For free spins the table fades out, with isHidden guarding against a second fade, and
 * it returns once the results are closed and no free spin is next.
 */
using System.Collections;

namespace Brightwin.Machines;

/// <summary>The dealer's hand above the reels, which is revealed as a paid spin starts, and the total of each row.</summary>
public sealed class BeatTheDealerUI : BaseMachineAnimationEffects
{
    const float SecondsToHide = 0.25f, SecondsToReturn = 0.5f;

    /// <summary>
    /// The order matters: GetPlayerStanding adds a sign of -1, 0 or 1 to Push, and the row badge
    /// uses the number as an index into its colours.
    /// </summary>
    public enum HandStatus { Loss, Push, Win }

    /// <summary>Fades away for the free spins.</summary>
    public SceneObject table;

    /// <summary>For each of the two cards its face, and what rushes by in its place.</summary>
    public List<Sprite> dealersHand = [];

    /// <summary>
    /// Matched by index with dealersHand, so it needs at least as many entries.
    /// </summary>
    public List<SceneObject> blurSymbols = [];
    public SceneObject dealersHandLabelsRoot;
    public Label dealersHandLabel, paysLabel;
    public List<BeatTheDealerRowValueUI> rowValueUI = [];

    /// <summary>Seconds until the first card stands, and from then to the second.</summary>
    public float dealerHandDuration = 0.7f, dealerHandInterval = 0.2f;

    public Waveform? dealerSound;

    /// <summary>
    /// Null until the first paid spin, and kept after the routine ends, which is why
    /// OnSpinCancelled checks IsDone as well.
    /// </summary>
    Routine? dealerSpinningCoroutine;
    bool isHidden;

    static BeatTheDealerSlotMachine Cards => (BeatTheDealerSlotMachine)SlotMachine.Current;

    static ReelFXTypeShadeSymbols Shade => ReelsManager.Instance!.reelFX!.GetReelFX<ReelFXTypeShadeSymbols>(0)!;

    /// <summary>
    /// Picks random faces to fill the table until the first reveal; they have no link to
    /// dealerHand.
    /// </summary>
    protected override void Init()
    {
        if (SlotMachine.Current is not BeatTheDealerSlotMachine { cardSymbols: var deck }) return;
        foreach (var card in dealersHand) ShowCard(card, deck[Chance.Range(0, deck.Count)]);
    }

    protected override void OnSpinStarted(Notification notification)
    {
        if (SlotMachine.Current.spinType == SpinType.FREESPIN) HideUI();
        else dealerSpinningCoroutine = StartRoutine(DealerSpinning());

        foreach (var badge in rowValueUI) badge.Object.SetActive(false);
        Shade.Play();
        Shade.Reset();
    }

    /// <summary>
    /// Labels and faces are set at the start, hidden or behind the blur, so that stopping the
    /// routine early leaves only the uncovering to do. With the default times the first card stands
    /// after 0.7 seconds and the second after 0.9.
    /// </summary>
    IEnumerator DealerSpinning()
    {
        dealersHandLabelsRoot.SetActive(false);
        (dealersHandLabel.text, paysLabel.text) = (Cards.dealerHandTotal.ToString(), Cards.dealerPayoutMults[Cards.dealerHandTotal] + "X");
        for (var card = 0; card < dealersHand.Count; card++)
        {
            ShowCard(dealersHand[card], Cards.dealerHand[card]);
            ShowBlur(card, true);
        }
        for (var card = 0; card < dealersHand.Count; card++)
        {
            yield return Wait.Seconds(card == 0 ? dealerHandDuration : dealerHandInterval);
            SlotsSoundManager.PlaySound(dealerSound, SoundCaps.Feature, true);
            ShowBlur(card, false);
        }
        dealersHandLabelsRoot.SetActive(true);
    }

    protected override void OnSpinCancelled(Notification notification)
    {
        if (dealerSpinningCoroutine is not { IsDone: false }) return;
        dealerSpinningCoroutine.Stop();
        for (var card = 0; card < dealersHand.Count; card++) ShowBlur(card, false);
        dealersHandLabelsRoot.SetActive(true);
    }

    protected override void OnEngineReelStopping(Notification notification)
    {
        // The number is matched with lineLengths: 3 picks the rows that used three cards, sets
        // their badge at column 2 and shades from column 3 on.
        if (notification.data?.GetValueOrDefault("reel") is not int cards) return;
        for (var row = 0; row < rowValueUI.Count; row++)
        {
            if (Cards.lineLengths[row] != cards) continue;
            rowValueUI[row].SetValue(Cards.lineTotals[row], new(cards - 1, row), GetPlayerStanding(Cards.lineTotals[row]), Cards.lineMults[row]);
            Shade.ShadeRow(cards - 1, row);
        }
    }

    // in free spins there is no dealer to lose to
    static HandStatus GetPlayerStanding(int playerHand) => SlotMachine.Current.spinType == SpinType.FREESPIN
        ? playerHand == CardHand.Best ? HandStatus.Win : HandStatus.Push
        : HandStatus.Push + Math.Sign(playerHand - Cards.dealerHandTotal);

    /// <summary>
    /// Reached from both OnSpinStarted and StartFreeSpin; whichever comes first starts the fade,
    /// and the other finds isHidden set.
    /// </summary>
    void HideUI()
    {
        if (isHidden || SlotMachine.Current.NextToken() != SpinType.FREESPIN) return;
        isHidden = true;
        table.FadeTo(0, SecondsToHide);
    }

    protected override void StartFreeSpin(Notification notification) => HideUI();

    protected override void OnCloseFreeSpinResults(Notification notification)
    {
        // The table stays away while another free spin is next. When it does return, the labels
        // stay hidden until the next reveal, as they still describe the hand of an earlier paid
        // spin.
        if (!isHidden || SlotMachine.Current.NextToken() == SpinType.FREESPIN) return;
        isHidden = false;
        table.FadeTo(1, SecondsToReturn);
        dealersHandLabelsRoot.SetActive(false);
    }

    void ShowBlur(int index, bool state)
    {
        blurSymbols[index].SetActive(state);
        dealersHand[index].Object.SetActive(!state);
    }

    static void ShowCard(Sprite card, string code) => (card.atlas, card.sprite) = (ReelSymbolAtlases.Get().CorrectAtlas(code), code);
}
