/*
 * Keeps chat and log lines in one table, told apart by is_chat, and serves both to members seated
 * in the club. Note and Say give a line its form and pass it to Write, which also drops the
 * oldest; Lines reads back those whose time has come. A delayed answer therefore needs no timer:
 * it waits in the table until somebody asks late enough. LastChatAt counts waiting lines too,
 * which lets Send and ReadChat keep answers from piling up.
 */
using System.Text.Json.Nodes;
using static Brightwin.Platform.LeagueRules;

namespace Brightwin.Platform;

/// <summary>A club's chat and its log. What a simulated member answers is written at once, with the time from which it can be read.</summary>
sealed class ClubTalk : LeagueFeature
{
    /// <summary>No text of a request is longer.</summary>
    public const int LongestSent = 500;

    /// <summary>
    /// LinesKept holds for a club's chat and its log separately. The answer times and the silence
    /// are in seconds, like the clock they are compared with.
    /// </summary>
    const int LinesKept = 100, LongestMessage = 200, QuickestAnswer = 6, SlowestAnswer = 20, LongestSilence = 2 * Hour;

    /// <summary>
    /// {0} is filled in by a plain Replace, so a text without it stays as it is.
    /// </summary>
    static readonly IReadOnlyList<string> greetings = ["Welcome to the club, {0}!", "Hi {0}, glad to have you!", "Hello {0}! Have a look at today's events."];
    static readonly IReadOnlyList<string> introductions = ["Hi all, thanks for having me!", "Hello everyone! Ready to spin.", "Happy to be here!"];

    static readonly IReadOnlyList<string> answers =
        ["Good luck today, {0}!", "Nice to see you, {0}.", "Let's get those points!", "Happy spinning!", "Every spin helps, {0}.", "We can make the top two this week."];

    static readonly IReadOnlyList<string> remarks =
    [
        "Just hit free spins twice in a row!", "Who's up for today's events?", "Don't forget your free Power Play.", "Time for a break. Good luck, everyone!",
        "That was my biggest win all week!", "A few more points and we move up.", "Remember to contribute: it makes room for more members.", "Quiet reels today. Anyone doing better?",
    ];

    protected internal override string[] Tables =>
    [
        """
        CREATE TABLE league_lines (
            id INTEGER PRIMARY KEY, club INTEGER NOT NULL REFERENCES league_clubs(id) ON DELETE CASCADE, is_chat INTEGER NOT NULL, at INTEGER NOT NULL,
            line TEXT NOT NULL);
        CREATE INDEX league_lines_by_club ON league_lines (club, is_chat);
        """,
    ];

    protected internal override void MendTimes() => BringBack("league_lines", "at", Seconds, LeagueSeasons.SecondsOfCounting);

    protected internal override void AddRoutes(RouteTable routes)
    {
        Add(routes, "GET", "clubs/*/chat", ReadChat);
        Add(routes, "POST", "clubs/*/chat", Send);
        Add(routes, "GET", "clubs/*/log", request => new() { ["log"] = Lines(ClubOf(request), isChat: false) });
    }

    /// <summary>A player's text as others may see it. The game shows its signs as they are, also those that begin markup.</summary>
    public static string OnOneLine(string text) => string.Concat(text.Select(sign => char.IsControl(sign) ? ' ' : sign)).Trim();

    public void Note(int club, int member, string what) => Note(club, NameOf(member), what, Seconds);

    /// <param name="at">From when it can be read.</param>
    public void Note(int club, string head, string what, long at) => Write(club, isChat: false, at, $"{head}| {what}");

    /// <summary>A player who joins is welcomed; a simulated member says hello himself.</summary>
    public void Greet(int club, int member)
    {
        // The remainder picks the text, so the same member introduces himself with the same words
        // in each club.
        if (member >= Population.FirstSimulatedId) Say(club, member, introductions[member % introductions.Count], Seconds);
        else LetSomebodySay(club, greetings, NameOf(member));
    }

    /// <summary>
    /// Throws Forbidden unless the player sits in the club that the path names, so chat and log are
    /// closed to others.
    /// </summary>
    static int ClubOf(LeagueRequest request) => request.SeatIn(request.Http.IdInPath(IdPlace)).Club;

    /// <summary>Without the signs at which the game splits a line.</summary>
    string NameOf(int member) => OnOneLine(People.Find(member)!.Name).Replace(':', ' ').Replace('|', ' ');

    /// <summary>
    /// Gives 0 for a club without chat, which counts as a very long silence. The time can lie ahead
    /// of the clock when an answer is waiting.
    /// </summary>
    long LastChatAt(int club) => Database.Read("SELECT COALESCE(MAX(at), 0) FROM league_lines WHERE club = $1 AND is_chat", row => row.GetInt64(0), club)[0];

    JsonObject ReadChat(LeagueRequest request)
    {
        var club = ClubOf(request);
        // The remark gets a time shortly ahead, so the next reader finds a negative silence and
        // adds no second one.
        if (Seconds - LastChatAt(club) > LongestSilence) LetSomebodySay(club, remarks, "");
        return new() { ["chat"] = Lines(club, isChat: true) };
    }

    JsonObject Send(LeagueRequest request)
    {
        var (club, message) = (ClubOf(request), OnOneLine(request.Http.Text("message", LongestSent)));
        // Measured after trimming and before censoring: a message of blanks is refused as empty,
        // and one of 201 letters as too long.
        if (message.Length is 0 or > LongestMessage) throw new LeagueRefusal($"A message can have up to {LongestMessage} letters.");
        // One waiting answer is enough. If one is due at 112, a message sent at 105 finds 112 >
        // 105 and calls for no other.
        var isAnswerComing = LastChatAt(club) > Seconds;
        Say(club, request.Me, Server.Feature<Censor>().CensorText(message), Seconds);
        if (!isAnswerComing) LetSomebodySay(club, answers, NameOf(request.Me));
        return new() { ["chat"] = Lines(club, isChat: true) };
    }

    void LetSomebodySay(int club, IReadOnlyList<string> choices, string addressed)
    {
        var seats = Clubs.MembersOf(club).FindAll(seat => seat.IsSimulated);
        if (seats.Count == 0) return;
        var dice = Server.Dice($"league chat/{club}/{Seconds}");
        var message = choices[dice.Next(choices.Count)].Replace("{0}", addressed);
        Say(club, seats[dice.Next(seats.Count)].Member, message, Seconds + dice.Next(QuickestAnswer, SlowestAnswer));
    }

    void Say(int club, int member, string message, long at) => Write(club, isChat: true, at, $"{NameOf(member)}: {message}");

    void Write(int club, bool isChat, long at, string line)
    {
        Database.Run("INSERT INTO league_lines (club, is_chat, at, line) VALUES ($1, $2, $3, $4)", club, isChat, at, line);
        // Sorted newest first, the first 100 lines are skipped and the rest deleted. SQLite takes
        // OFFSET only after a LIMIT, and -1 sets none. Waiting lines count among the 100.
        Database.Run(
            "DELETE FROM league_lines WHERE id IN (SELECT id FROM league_lines WHERE club = $1 AND is_chat = $2 ORDER BY at DESC, id DESC LIMIT -1 OFFSET $3)",
            club, isChat, LinesKept);
    }

    /// <summary>
    /// Oldest first; the id keeps lines of the same second in the order in which they were written.
    /// </summary>
    JsonArray Lines(int club, bool isChat) => new([.. Database.Read(
        "SELECT line FROM league_lines WHERE club = $1 AND is_chat = $2 AND at <= $3 ORDER BY at, id", row => JsonValue.Create(row.GetString(0)), club, isChat, Seconds)]);
}
