using System.Globalization;
using System.Numerics;

namespace Brightwin;

/// <summary>What a feature's button shows: its medal, a caption or countdown, a badge, and a pulse while there is something to collect.</summary>
public sealed class FeatureButtonFace : Component
{
    const int HighestCount = 99;

    public Sprite medal;

    /// <summary>The buttons of the upper bar have none.</summary>
    public Label? caption;

    public TweenScale pulse;
    public SceneObject badge;
    public Label badgeLabel;

    /// <summary>Shows how many things wait; none takes the badge away.</summary>
    public void ShowBadge(int count) =>
        ShowBadge(count <= 0 ? "" : count > HighestCount ? $"{HighestCount}+" : count.ToString(CultureInfo.InvariantCulture));

    /// <summary>Shows a sign such as "!"; an empty one takes the badge away.</summary>
    public void ShowBadge(string sign)
    {
        badgeLabel.text = sign;
        badge.SetActive(sign != "");
    }

    public void Pulse(bool canCollect)
    {
        if (canCollect == pulse.Enabled) return;
        pulse.Reset();
        pulse.Enabled = canCollect;
        pulse.Object.LocalScale = Vector3.One;
    }

    /// <summary>Shakes the medal, which stands upright again after it, also when a second shake comes before the first has ended.</summary>
    public void ShakeMedal(float degrees, float seconds)
    {
        medal.Object.CompleteTweens();
        medal.Object.PunchRotation(new(0, 0, degrees), seconds);
    }
}
