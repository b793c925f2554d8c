namespace Brightwin;

/// <summary>Holds back the next spin until it is disposed of, or a machine is entered.</summary>
public sealed class SpinHold(SlotsEngine engine, string name) : IDisposable
{
    public string Name => name;

    public bool IsActive => engine.IsHeldBy(this);

    /// <summary>Lets the next spin go, as far as this hold is concerned. Once is enough, and twice does no harm.</summary>
    public void Dispose() => engine.Release(this);
}
