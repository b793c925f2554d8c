namespace Brightwin.Engine;

public partial class Sprite
{
    static readonly PerGame<List<Sprite>> registered = new(() => []);

    /// <summary>Does the sprite's part of a screen shake; none until it is registered.</summary>
    public shake? shakeComponent;

    public bool registeredForVFX { get; private set; }

    /// <summary>Shakes all registered sprites: the game calls it when the screen shakes.</summary>
    public static void ShakeRegistered()
    {
        foreach (var sprite in Registered.ToArray()) sprite.OnShakeUI();
    }

    static List<Sprite> Registered
    {
        get
        {
            registered.Value.RemoveAll(static s => s.Destroyed);
            return registered.Value;
        }
    }

    /// <summary>Lets the sprite take part in screen shakes.</summary>
    public void RegisterForSpriteVFX()
    {
        if (registeredForVFX) return;
        registeredForVFX = true;
        Registered.Add(this);

        var own = Object.GetOrAdd<shake>();
        shakeComponent = own;
        own.shakeOnEnable = false;
        own.positionMagnitude = new(3, 3, 0);
        own.rotationMagnitude = new(8, 8, 8);
        own.shakeRotate = own.shakePosition = true;
        own.shakeNowDuration = 1.61f;
    }

    /// <summary>Shakes this sprite alone for some seconds.</summary>
    public void SingleShake(float seconds)
    {
        if (shakeComponent == null) return;
        shakeComponent.shakeNowDuration = seconds;
        shakeComponent.ShakeNow();
    }

    void OnShakeUI()
    {
        if (shakeComponent != null) shakeComponent.ShakeNow();
    }
}
