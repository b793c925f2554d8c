namespace Brightwin.Machines;

/// <summary>Calls out the five or ten spins that a free spin has added.</summary>
public sealed class FreespinRetriggersRuziredOreda : Component
{
    protected override void OnStart() => NotificationCenter.Observe(this, "OnFreeSpin_ScatterLink_Retrigger");

    // the count is by how much the round has grown, which is one less than was won
    void OnFreeSpin_ScatterLink_Retrigger(Notification post)
    {
        SlotsSoundManager.PlaySFX(MachineSoundNormalType.freespinsStart);
        FreeSpinUI.Instance?.freeSpinReachedBonusStar(post.data?.GetValueOrDefault("count") is < 7 ? 5 : 10);
    }
}
