namespace Brightwin.Engine;

public enum E_Check { Yes, No }

/// <summary>The way in which a two-colour gradient runs.</summary>
public enum E_Direction { Vertical, Horizontal, Rotate45, Rotate135 }
