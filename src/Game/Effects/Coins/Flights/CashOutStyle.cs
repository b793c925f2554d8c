namespace Brightwin;

/// <summary>How the stacks of a celebration leave: at once, coin by coin to the balance, or as sparks that fly there.</summary>
public enum CashOutStyle { None, Flying, Particles }
