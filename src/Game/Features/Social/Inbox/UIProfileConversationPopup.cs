/*
 * Shows what the player and one other member have written to each other and lets the player
 * answer. Show hands the window its partner and closing callback, and OnEnable uses the partner to
 * set the title, tie the composer to this conversation and draw what is already known. From then
 * on TryAgain asks the server at an interval, and the update notification redraws the list through
 * UpdateUI. Fill stacks the rows by the height that UIProfileMessageItem.SetupUI returns, so texts
 * and gifts can be mixed.
 */
using System.Numerics;

namespace Brightwin;

/// <summary>All that the player and one other have written to each other, with the gifts among it.</summary>
public sealed class UIProfileConversationPopup : ScrollingList<Message, UIProfileMessageItem>, HasSample, HasEnd
{
    public Label title;
    public MessageComposer composer;

    Profile other = new();
    Action? whenClosed;
    List<Message>? sample;
    float nextRowTop;

    public bool IsOver => !PlayerProfileWindow.CanShowProfileWindow;

    protected override float RestsAt => 1;

    protected override bool StaysInPlace => !scroll.ShowsEnd;

    /// <param name="whenClosed">Brings back the window that he came from.</param>
    /// <param name="comesFirst">Before the windows that wait.</param>
    public static void Show(Profile other, Action? whenClosed, bool comesFirst = false)
    {
        // Clearing the sample matters as much as setting the partner: UpdateUI prefers a sample to
        // real messages, and OnEnable asks the server for nothing while there is one.
        if (ConnectionlessPopupManager.EnableWindow<UIProfileConversationPopup>(comesFirst ? 1 : WindowAttributes.DefaultPriorityIndex) is { } window) (window.other, window.whenClosed, window.sample) = (other, whenClosed, null);
    }

    public void FillWithSample()
    {
        other = new() { ServerId = 2, Name = "Rosa M.", AvatarId = 14 };
        sample =
        [
            new() { SenderId = 2, MessageText = "That was quite a win. Well done!" },
            new() { SenderId = ProfilesManager.PROFILES.MyProfile.ServerId, MessageText = "Thank you! The last free spin filled all five reels with wilds, and I nearly dropped my coffee." },
            new() { SenderId = 2, MessageText = "For your next round", AwardType = MessageAwardType.COINS, GiftAmount = 25_000_000 },
        ];
    }

    protected override void OnCreate() => NotificationCenter.Observe(this, InboxClient.CONVERSATION_UPDATE_NOTIFICATION);

    protected override void OnEnable()
    {
        title.text = $"{Localization.Localize("conversation_with_upper")} {other.Name}";
        // The composer keeps drafts and texts under way by this key. The send callback captures
        // it, so a late answer settles the conversation it belongs to even when the window shows
        // another by then.
        var receiver = $"letter {other.ServerId}";
        composer.Open(receiver);
        composer.Send = text =>
        {
            ReturnToRest();
            ProfilesManager.Inbox.SendPrivateMessage(other.ServerId, text, success => MessageComposer.Sent(receiver, success));
        };
        UpdateUI();
        if (sample is null) CallLater(nameof(TryAgain), 0, ProfilesManager.SlowRefreshInterval);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        CancelCalls();
    }

    /// <summary>
    /// Rows must be filled in order from index 0, which resets the running top edge. A text of 124
    /// is centred at -62 and leaves the edge at -124; a gift of 196 after it is centred at -222 and
    /// leaves -320.
    /// </summary>
    protected override void Fill(UIProfileMessageItem row, Message message, int index)
    {
        var height = row.SetupUI(message, message.SenderId == other.ServerId ? other : null);
        if (index == 0) nextRowTop = 0;
        row.Object.LocalPosition = new Vector3(0, nextRowTop - height / 2, 0);
        nextRowTop -= height;
    }

    void TryAgain()
    {
        // Loading shows just when there is nothing to look at: a conversation that is known but
        // empty, or a waiting gift in the list, keeps the present state until the answer comes.
        if (Items.Count == 0 && ProfilesManager.Inbox.KnownConversation(other.ServerId) is null) states.ShowLoading();
        ProfilesManager.Inbox.GetConversation(other.ServerId, WhileShown(hasCome => states.ShowResult(Items.Count, hasCome)));
    }

    /// <summary>An answer that comes after this conversation has been left concerns the window no more.</summary>
    Action<bool> WhileShown(Action<bool> answered)
    {
        var asked = other;
        return success =>
        {
            if (this != null && Running && asked == other) answered(success);
        };
    }

    void OnConversationUpdateRecieved()
    {
        if (Running) UpdateUI();
    }

    /// <summary>
    /// The sources fall through on null, not on empty: a known conversation without messages still
    /// wins over the waiting gifts.
    /// </summary>
    void UpdateUI()
    {
        // a gift that waits can be collected without the server too
        ShowItems(sample ?? ProfilesManager.Inbox.KnownConversation(other.ServerId) ?? [.. InboxGifts.Current.Waiting.Where(gift => gift.SenderId == other.ServerId)]);
        states.ShowResult(Items.Count);
    }

    void Close()
    {
        // Read before the window is turned off, so nothing that happens meanwhile can exchange the
        // callback.
        var back = whenClosed;
        Object.SetActive(false);
        back?.Invoke();
    }
}

/// <summary>One message: the other's stand on the left, the player's own on the right.</summary>
public sealed class UIProfileMessageItem : Component
{
    const float TextHeight = 124, GiftHeight = 196, AvatarPlace = 640, BubbleShift = 70;

    public AvatarSlot avatar;
    public SceneObject bubble;
    public Sprite plate;
    public Label messageText;
    public AwardDisplay awardDisplay;

    /// <summary>Answers the room that the row takes.</summary>
    /// <param name="sender">Null for the player himself.</param>
    public float SetupUI(Message message, Profile? sender)
    {
        // The sign mirrors the row: the player's avatar stands at 640 and his bubble at 70, the
        // other's at -640 and -70. Bubble and award share that place because just one of them is
        // active.
        var side = sender is null ? 1 : -1;
        avatar.Setup(sender ?? ProfilesManager.PROFILES.MyProfile);
        avatar.Object.LocalPosition = new(side * AvatarPlace, 0, 0);
        bubble.LocalPosition = awardDisplay.Object.LocalPosition = new(side * BubbleShift, 0, 0);
        plate.color = sender is null ? new(0.55f, 0.95f, 1, 1) : Color.White;
        messageText.text = message.MessageText;
        bubble.SetActive(!message.IsGift);
        awardDisplay.Object.SetActive(message.IsGift);
        if (message.IsGift) awardDisplay.SetupAward(message);
        return message.IsGift ? GiftHeight : TextHeight;
    }
}
