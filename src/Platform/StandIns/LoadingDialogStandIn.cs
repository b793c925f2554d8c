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

/// <summary>The coins on the loading screen: one that is tapped goes, and comes back a moment later.</summary>
public sealed class LoadingCoins : Component
{
    const float SecondsAway = 0.4f;

    public SceneObject[] coin;
    public Label counter;

    /// <summary>Counts a tap, and answers how many there were.</summary>
    internal Func<int> Tapped { get; set; } = () => 0;

    IEnumerator Take(int index)
    {
        counter.text = $"× {Tapped()}";
        coin[index].SetActive(false);
        yield return Wait.Seconds(SecondsAway);
        coin[index].SetActive(true);
    }

    void Tap(int index) => StartRoutine(Take(index));
}
