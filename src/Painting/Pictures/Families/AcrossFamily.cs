namespace Brightwin.Painting;

/// <summary>One picture across another, such as a bar across a seven.</summary>
static class AcrossFamily
{
    public static readonly IReadOnlyDictionary<string, Func<Dress, Form[]>> All = new Dictionary<string, Func<Dress, Form[]>>
    {
        ["across"] = dress => [.. dress.Picture(), .. dress.Picture().Placed(52, 66, 62)],
    };
}
