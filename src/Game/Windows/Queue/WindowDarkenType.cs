namespace Brightwin;

/// <summary>What lies behind a window while it shows.</summary>
public enum WindowDarkenType { Full, Banner, None, Game, Vignette, VignetteDark }
