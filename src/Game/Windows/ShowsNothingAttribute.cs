namespace Brightwin;

/// <summary>Marks a window that only holds a place in the queue: there is nothing in it to look at.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ShowsNothingAttribute : Attribute;
