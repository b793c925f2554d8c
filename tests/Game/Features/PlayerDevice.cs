using System.Collections.Concurrent;
using Brightwin.Platform;

namespace Brightwin.Tests;

/// <summary>A game belongs to the thread that runs it, so each player has one.</summary>
sealed class PlayerDevice : IDisposable
{
    const int FramesForReplies = 10;

    readonly TemporaryFolder folder = new();
    readonly BlockingCollection<Task> work = [];
    readonly Action start;
    TestGame game = null!;

    public PlayerDevice(GameServer server, string name, string variant = GameVariant.Plain)
    {
        new Thread(() =>
        {
            foreach (var task in work.GetConsumingEnumerable()) task.RunSynchronously();
        })
        { IsBackground = true }.Start();
        start = () => (game = new(folder, server.Address, variant)).RunUntil(() => SocialManager.Instance.MyProfile is not null, "the own profile");
        Run(start);
        Does(() => ProfilesManager.PROFILES.Edit(own => own.Name = name));
        Run(() => Id = App.Player.id);
    }

    public string Id { get; private set; } = "";

    public int Number => int.Parse(Id);

    public void Does(Action action) => Run(() =>
    {
        action();
        game.Step(FramesForReplies);
    });

    /// <summary>The game closes before it hears what the server has answered, and starts again.</summary>
    public void DoesAtLast(Action action) => Run(() =>
    {
        action();
        game.Step();
        game.Dispose();
        start();
    });

    public void Awaits(Func<bool> condition, string what) => Run(() => game.RunUntil(condition, what));

    public void Reloads() => Does(() =>
    {
        SocialManager.Instance.MyProfile!.needToUpdate = true;
        SocialManager.Instance.GetPlayerProfile(null);
        ProfilesManager.Inbox.GetHeadlines();
    });

    public void Dispose()
    {
        Run(game.Dispose);
        work.CompleteAdding();
        folder.Dispose();
    }

    void Run(Action action)
    {
        var task = new Task(action);
        work.Add(task);
        // waiting for the task itself could run it on this thread
        ((IAsyncResult)task).AsyncWaitHandle.WaitOne();
        task.GetAwaiter().GetResult();
    }
}

/// <summary>Lets the first reply take longer than the game waits, and all others come at once.</summary>
sealed class FirstReplyLost : Random
{
    bool isLost;

    public override double NextDouble()
    {
        var way = isLost ? 0 : 0.999;
        isLost = true;
        return way;
    }
}
