using System.Collections;

namespace Brightwin;

/// <summary>The chest: a tap opens it, and its prizes rise out of it.</summary>
public sealed class PrizeChest3DController : Component
{
    public Animator animator;
    public ParticleSystem? openParticles;

    /// <summary>Takes the taps.</summary>
    public BoxCollider treasureButton;

    /// <summary>Asks for a tap.</summary>
    public SceneObject tapToOpenPanel;

    /// <summary>Lays out the prizes.</summary>
    public UIGrid contentsGrid;
    public ChestPickTreasure[] treasures = [];

    public Animator? lightRaysAnimator;
    public float lightRaysShowDelay = 0.2f;

    /// <summary>Seconds from the tap until the chest has gone.</summary>
    public float disappearTime = 3.5f;

    bool isOpen;

    public ChestPickerUI? chestPickerUI { get; set; }

    protected override void OnEnable()
    {
        tapToOpenPanel.SetActive(true);
        lightRaysAnimator?.Object.SetActive(false);
        CallLater(nameof(ShowLightRays), lightRaysShowDelay);
    }

    void ShowLightRays() => lightRaysAnimator?.Object.SetActive(true);

    /// <summary>Opens the chest.</summary>
    public void Open()
    {
        if (isOpen) return;
        isOpen = true;
        animator.SetBool("Open", true);
        tapToOpenPanel.SetActive(false);
        if (lightRaysAnimator is { Running: true } rays) rays.SetTrigger("OutwardsFadeOut");
        CallLater(nameof(FadeOutBackground), disappearTime - 1);
        CallLater(nameof(HideChest), disappearTime);
    }

    void FadeOutBackground()
    {
        if (chestPickerUI != null) chestPickerUI.FadeOut();
    }

    void HideChest()
    {
        isOpen = false;
        animator.SetBool("Open", false);
        openParticles?.Stop();
        // a long frame may hold both times, and then the movement has just been cut off before its end
        if (chestPickerUI != null) chestPickerUI.CloseWindow();
    }

    void PlayParticles() => openParticles?.Play();

    /// <summary>The chest's own movement ends with this.</summary>
    IEnumerator DisableSelf()
    {
        yield return Wait.FrameEnd;
        if (chestPickerUI != null) chestPickerUI.CloseWindow();
    }
}
