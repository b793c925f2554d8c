using System.Collections;
using System.Globalization;

namespace Brightwin.Platform;

/// <summary>Lays coins to tap over the loading screen, and counts the taps.</summary>
public sealed class LoadingDialogStandIn : StandIn
{
    const string Look = "prefabs/StandIns/LoadingCoins";

    LoadingCoins? coins;
    int taps;
    bool removed;

    protected override string[] Plugins => ["LoadingDialogPlugin"];

    /// <summary>Keeps the coins from this player, from the next start on.</summary>
    public bool IsLocked { get; set; }

    public void ShowOnlyLoadAnim()
    {
        if (removed || IsLocked || coins != null) return;
        coins = Resources.Load<Template>(Look)!.Copy().Get<LoadingCoins>()!;
        coins.Object.Keep();
        coins.Tapped = () => ++taps;
    }

    public void HideView()
    {
        coins?.Object.Destroy();
        coins = null;
    }

    public void HideTapItemView()
    {
        if (coins == null) return;
        foreach (var coin in coins.coin) coin.Destroy();
        coins.coin = [];
    }

    public void HideHelpView() => coins?.counter.Object.SetActive(false);

    /// <summary>It shows no picture of its own: the game's lies behind it.</summary>
    public void HideImageView() { }

    public bool isLocked() => IsLocked;

    public void RemoveView()
    {
        removed = true;
        HideView();
    }

    public string getTaps() => taps.ToString(CultureInfo.InvariantCulture);
}

/// <summary>The coins on the loading screen: one that is tapped falls into the chest, and a moment later another hangs in its place.</summary>
public sealed class LoadingCoins : Component
{
    const float SecondsOfFall = 0.35f, SecondsAway = 0.15f, SizeInChest = 0.35f;

    public SceneObject[] coin;
    public SceneObject chest;
    public Label counter;

    /// <summary>Counts a tap, and answers how many there were.</summary>
    internal Func<int> Tapped { get; set; } = () => 0;

    IEnumerator Take(int index)
    {
        counter.text = $"× {Tapped()}";
        var (taken, place) = (coin[index], coin[index].LocalPosition);
        taken.Get<BoxCollider>()!.Enabled = false;
        taken.MoveLocalTo(chest.LocalPosition, SecondsOfFall).Ease(Ease.BackIn);
        taken.ScaleTo(SizeInChest, SecondsOfFall).Ease(Ease.CubicIn);
        yield return Wait.Seconds(SecondsOfFall);
        if (taken == null) yield break;

        taken.SetActive(false);
        (taken.LocalPosition, taken.LocalScale) = (place, new(1));
        yield return Wait.Seconds(SecondsAway);
        if (taken == null) yield break;

        taken.SetActive(true);
        taken.Get<BoxCollider>()!.Enabled = true;
    }

    void Tap(int index) => StartRoutine(Take(index));
}
