using System.Runtime.CompilerServices;

namespace Brightwin.Painting;

static class Loops
{
    /// <summary>
    /// For what runs for each pixel or sample. Code is otherwise compiled quickly and badly at first, and much of a first
    /// start would be over before the good version came.
    /// </summary>
    public const MethodImplOptions AtOnce = MethodImplOptions.AggressiveOptimization;
}
