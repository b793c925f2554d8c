namespace Brightwin.Engine;

/// <summary>Marks windows and their like: an object built from a file whose root carries one waits until somebody shows it.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class StartsInactiveAttribute : Attribute;
