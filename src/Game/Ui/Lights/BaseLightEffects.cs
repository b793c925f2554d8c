namespace Brightwin;

/// <summary>Lights that follow what their wheel or display does: it waits, it spins, it pays.</summary>
public abstract class BaseLightEffects : Component
{
    public enum STATE { IDLE, ACTION, REWARD }

    public virtual void PlayIdleAnimations() { }

    public virtual void PlaySpinAnimation() { }

    public virtual void ForceStopAllAnimations() { }

    public virtual void ChangeState(STATE state) { }

    public virtual void Idle1() { }
}
