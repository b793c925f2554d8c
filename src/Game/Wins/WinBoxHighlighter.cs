using System.Numerics;

namespace Brightwin;

/// <summary>One cell of the win boxes, over one visible cell of the reels.</summary>
public class WinBoxHighlighter : Component
{
    Vector3 originalPosition;

    /// <summary>Whether the box was lit and not hidden since.</summary>
    public bool showing { get; private set; }

    public bool IsShowing => showing;

    /// <summary>Whether the symbol is held for a respin.</summary>
    public bool locked { get; set; }

    protected override void OnStart() => originalPosition = Object.LocalPosition;

    /// <summary>Follows the bounce of the reel.</summary>
    public void SetBouncePosition(float y) => Object.LocalPosition = originalPosition + new Vector3(0, y, 0);

    public void SetFinalPosition() => Object.LocalPosition = originalPosition;

    /// <summary>Shows a symbol on top of the box.</summary>
    public void SwapTopSprite(string name) { }
}
