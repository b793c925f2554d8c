/*
 * Shows the club's chat or its log in one text block, and sends what the player writes. Redraw
 * builds the text from the club's data and replaces the block only when it differs, following the
 * end unless the player has scrolled back. ShowNewest switches between chat and log and forces a
 * fresh draw. Unsent text is kept in a static slot with its club's id: OnDisable and failed sends
 * fill it, and TakeBackUnsent moves it into the input field.
 */
using System.Text.RegularExpressions;
using static Brightwin.LeaguesManager;

namespace Brightwin;

/// <summary>The club's chat or its log, and the line in which the player writes.</summary>
public sealed partial class LeaguesUIChatView : LeaguesView
{
    /// <summary>Keeps the last line's descenders inside the panel.</summary>
    const string Footroom = "\n<size=30%> </size>";

    /// <summary>What the player hasn't sent, or couldn't, waits here for his return, unless he has another club by then.</summary>
    static readonly PerGame<(int Club, string Text)> unsent = new((GuildMember.None, ""));

    public Label chatTextBlock, toggleCaption, memberCount;
    public Sprite crest;
    public AvatarSlot[] faces = [];
    public InputField textInput;
    public Button chatButton;
    public ScrollPanel scroll;
    public SceneObject nothingSaid, backdrop;

    /// <summary>Of names and of the heads of log lines.</summary>
    public Color color_tag = new(1, 0.969f, 0.6f);
    public Color color_text = Color.White;

    bool showingChat = true;
    /// <summary>
    /// Set on enabling, so that OnDisable files the draft under the club it was written for, even
    /// if the player has changed clubs since.
    /// </summary>
    int writesTo = GuildMember.None;

    /// <summary>
    /// Only the first colon splits name from words, so "A:at 10:30" keeps its time whole. An entry
    /// without one is shown uncoloured.
    /// </summary>
    public static string ChatText(IEnumerable<string> chat, Color tag) => string.Concat(chat.Select(entry => "\n" + Line(entry, ':', tag, afterHead: ":")));

    /// <summary>
    /// The bar between head and text is dropped, where the chat puts its colon back.
    /// </summary>
    public static string LogText(IEnumerable<string> log, Color tag) => string.Concat(log.Select(entry => Line(entry, '|', tag, afterHead: "") + "\n"));

    public static string WithoutTags(string typed) => Tags().Replace(typed, "");

    protected override void OnEnable()
    {
        chatTextBlock.color = color_text;
        DAO.GetGuildChat();
        DAO.GetGuildLog();
        writesTo = DAO.MyProfile.GuildServerId;
        TakeBackUnsent();
        ShowNewest(showingChat);
    }

    protected override void OnDisable()
    {
        // Joined to what already waits for this club, such as a message that failed to send; Trim
        // removes the space when either is empty.
        unsent.Value = (writesTo, $"{UnsentTo(writesTo)} {textInput.text}".Trim());
        textInput.text = "";
    }

    protected override void Redraw()
    {
        if (DAO.MyGuild is not { } club) return;
        ShowCompany(club);
        var text = showingChat ? ChatText(club.chat, color_tag) : LogText(club.log, color_tag);
        toggleCaption.text = Localization.Localize(showingChat ? "club_log_upper" : "CHAT");
        nothingSaid.SetActive(text == "");
        backdrop.SetActive(text != "");
        if (DAO.UnreadChatLines > 0)
        {
            DAO.MarkChatSeen();
            foreach (var badge in Find.All<LeaguesUIChatNotif>()) badge.chatsNotifObject.SetActive(false);
        }
        // Unchanged text leaves the block and the scroll position alone.
        if (chatTextBlock.text == text + Footroom) return;
        // who has pulled it back reads on
        var follows = chatTextBlock.text == "" || scroll.ShowsEnd;
        chatTextBlock.text = text + Footroom;
        // The new text changes the content's height, so the bars are recalculated before the
        // position is set.
        scroll.UpdateScrollBars(recalculate: true);
        if (follows) scroll.VerticalPosition = 0;
    }

    [GeneratedRegex("<.*>")]
    private static partial Regex Tags();

    /// <summary>What others have written never acts as markup.</summary>
    static string Line(string entry, char separator, Color tag, string afterHead) => entry.Split(separator, 2) is [var head, var rest]
        ? $"<color=#{MetricSystem.ColorToHex(tag)}>{Markup.Escape(head)}{afterHead}</color>{Markup.Escape(rest)}"
        : Markup.Escape(entry);

    /// <summary>
    /// Text kept for another club counts as none.
    /// </summary>
    static string UnsentTo(int club) => unsent.Value.Club == club ? unsent.Value.Text : "";

    void ShowCompany(Guild club)
    {
        crest.sprite = LeaguesUIGuildAvatarHandler.GetGuildSpriteByID(club.AvatarId);
        memberCount.text = $"{Localization.Localize("members_upper")} {club.MemberCount}/{club.maximumMembers}";
        var best = club.Ranking.ToArray();
        foreach (var (i, face) in faces.Index())
        {
            face.Object.SetActive(i < best.Length);
            if (i < best.Length) face.SetAvatarSprite(best[i].UseFacebook, best[i].avatarId, best[i].FacebookId);
        }
    }

    void ShowNewest(bool ofChat)
    {
        showingChat = ofChat;
        // Emptying the block gets Redraw past its comparison and makes it scroll to the end.
        chatTextBlock.text = "";
        Redraw();
    }

    void ToggleChatsLogs() => ShowNewest(!showingChat);

    void OnChatTextEntered() => chatButton.interactable = textInput.text != "";

    void SendChatMessage()
    {
        // The club is captured now, so a failure reported later is filed under the club the
        // message was meant for.
        if (DAO.MyGuild is not { ServerId: var club }) return;
        var message = WithoutTags(textInput.text).Trim();
        textInput.text = "";
        OnChatTextEntered();
        // Input that was only tags or spaces is cleared from the field but not sent.
        if (message == "") return;
        ShowNewest(ofChat: true);
        DAO.SendChatMessage(message, isSent =>
        {
            if (isSent) return;
            // Stored before the view is checked, because the answer may come after it has closed;
            // the text then waits for the next OnEnable.
            unsent.Value = (club, $"{UnsentTo(club)} {message}".Trim());
            if (this != null && Running) TakeBackUnsent();
        });
    }

    void TakeBackUnsent()
    {
        // The older text goes first: a failed "hello" with "again" typed since becomes "hello
        // again".
        if (UnsentTo(DAO.MyProfile.GuildServerId) is not "" and var text) textInput.text = $"{text} {textInput.text}".Trim();
        // Cleared even when nothing was taken, which discards text kept for another club.
        unsent.Value = (GuildMember.None, "");
        OnChatTextEntered();
    }
}
