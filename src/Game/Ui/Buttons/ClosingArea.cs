namespace Brightwin;

/// <summary>Fills the screen behind a flyout without a red cross: a tap beside it closes it, and so does the back key.</summary>
public sealed class ClosingArea : ClickListener;
