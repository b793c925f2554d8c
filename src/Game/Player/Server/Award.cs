namespace Brightwin;

/// <summary>Something that the server grants and that waits for a feature to show and cash it.</summary>
/// <param name="kind">Empty = credits.</param>
public readonly record struct Award(string id, string kind, decimal amount)
{
    public string kind { get; } = kind == "" ? nameof(Consumable.credits) : kind;

    public decimal amount { get; } = Bounds.Given(amount);

    public override string ToString() => $"Award: id={id}, kind={kind}, amount={StoredText.Of(amount)}";
}

/// <summary>The buttons below a notice.</summary>
public enum PromptType { OK, CLOSE, OK_CLOSE }

/// <summary>A text of the server that waits to be shown.</summary>
public readonly record struct MessageParams(string Message, PromptType Prompt, bool Localize)
{
    public override string ToString() => $"[MessageParams] Message={Message}, Prompt={Prompt}, Localize={Localize}";
}
