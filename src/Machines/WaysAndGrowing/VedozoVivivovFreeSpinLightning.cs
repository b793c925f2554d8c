using System.Collections;

namespace Brightwin.Machines;

/// <summary>A storm for as long as it is active: single flashes after pauses, and now and then a burst of two or three.</summary>
public sealed class VedozoVivivovFreeSpinLightning : Component
{
    public TweenAlpha lightningLightTA;

    protected override void OnEnable()
    {
        lightningLightTA.Object.SetActive(false);
        StartRoutine(StatrFlashy());
    }

    IEnumerator StatrFlashy()
    {
        while (true)
        {
            if (Chance.Range(0, 7) < 3) yield return StartRoutine(Burst(Chance.Range(2, 4)));
            yield return Wait.Seconds(Chance.Range(0.5f, 3));
            yield return StartRoutine(Flash(Chance.Range(0.3f, 0.7f), Chance.Range(0.1f, 0.2f)));
        }
    }

    // one of its flashes is strong, and never the first
    IEnumerator Burst(int flashes)
    {
        var strong = Chance.Range(1, flashes);
        // under a window, such as the results of the round, nobody sees the lightning
        if (AbstractWindowsManager.Instance is not { IsEmpty: false }) SlotsSoundManager.PlaySFX(SlotsSoundManager.GetMachineSound("thunder"));
        for (var i = 0; i < flashes; i++)
        {
            yield return StartRoutine(i == strong
                ? Flash(Chance.Range(0.3f, 0.7f), Chance.Range(0.05f, 0.3f))
                : Flash(Chance.Range(0.1f, 0.5f), Chance.Range(0.05f, 0.2f)));
        }
    }

    IEnumerator Flash(float strength, float seconds)
    {
        var light = lightningLightTA.Object;
        (lightningLightTA.from, lightningLightTA.to, lightningLightTA.duration) = (0, strength, seconds);
        light.LocalScale = new(Chance.Value < 0.5f ? -1 : 1, 1, 1);
        light.SetActive(true);
        lightningLightTA.Replay();
        yield return Wait.Seconds(seconds);
        light.SetActive(false);
    }
}
