using System.Numerics;

namespace Brightwin.Machines;

/// <summary>One of several rounds side by side: its spins and its multipliers.</summary>
public sealed class RoundOffer : Component
{
    public Label spinsLabel, multiplierLabel;
    public ParticleSystem burst;

    public void Offer(int spins, params int[] multipliers)
    {
        spinsLabel.text = spins.ToString();
        multiplierLabel.text = string.Join(' ', multipliers.Select(static factor => factor + "X"));
        // at once: a button that grows under the pointer meanwhile would keep another size
        Object.StopTweens();
        Object.LocalScale = Vector3.One;
        Get<Panel>()!.alpha = 1;
    }

    /// <summary>Brings one of the offers forward and lets the others pale.</summary>
    public static void PointAt(RoundOffer[] offers, int chosen)
    {
        foreach (var (index, offer) in offers.Index()) offer.Look(index == chosen ? 1.08f : 0.92f, index == chosen ? 1 : 0.35f);
    }

    public void Celebrate()
    {
        burst.Play();
        SlotsSoundManager.PlaySFX(MachineSoundNormalType.specialFeatureWin);
    }

    void Look(float scale, float alpha)
    {
        Object.StopTweens();
        Object.ScaleTo(scale, 0.12f);
        Get<Panel>()!.alpha = alpha;
    }
}
