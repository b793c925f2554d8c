namespace Brightwin;

/// <summary>Lays rows out in columns from its upper left corner, and keeps what they show up to date.</summary>
public sealed class OptionBoard : Component
{
    const float CellWidth = 368, CellHeight = 72, Gap = 6, CategoryGap = 22, SecondsBetweenReads = 0.1f;

    readonly List<OptionCell> cells = [];
    readonly Dictionary<string, SceneObject> headings = [];
    float nextRead;

    public int columns = 4;

    /// <summary>Stands left of each category; without one the rows follow each other unnamed.</summary>
    public Template<OptionHeading>? headingPrefab;

    /// <summary>Raised when the rows have come to take another height.</summary>
    public Event OnResized = new();

    /// <summary>Lies behind the rows and takes their height.</summary>
    public Sprite? backdrop;

    public float Height { get; private set; }

    public void Show(IEnumerable<Option> options)
    {
        foreach (var old in Object.Children.ToArray())
        {
            // one of them may be in the middle of its tap
            old.SetActive(false);
            old.Destroy();
        }
        cells.Clear();
        headings.Clear();
        foreach (var option in options) Add(option);
        Refresh();
    }

    // in real time, for the staff can stop the game's
    protected override void OnUpdate()
    {
        if (Time.RealNow >= nextRead) Refresh();
    }

    int ColumnsOf(Option option) => Math.Min(option.Columns, columns);

    void Add(Option option)
    {
        if (headingPrefab is not null && !headings.ContainsKey(option.Category))
        {
            var heading = headingPrefab.Copy(Object);
            heading.caption.text = option.Category;
            headings[option.Category] = heading.Object;
        }
        var look = option.Kind == OptionKind.Choice ? OptionKind.Number : option.Kind;
        var cell = Resources.Load<Template<OptionCell>>($"prefabs/Staff/Options/{look}Cell")!.Copy(Object);
        cell.Setup(option, ColumnsOf(option) * (CellWidth + Gap) - Gap);
        cells.Add(cell);
    }

    void Refresh()
    {
        nextRead = Time.RealNow + SecondsBetweenReads;
        var (top, bottom, column) = (0f, 0f, 0);
        string? category = null;
        foreach (var cell in cells)
        {
            cell.Refresh(CellHeight);
            var begins = cell.Option.Category != category;
            if (category is not null && (begins || column + ColumnsOf(cell.Option) > columns)) (top, column) = (bottom + (begins ? CategoryGap : Gap), 0);
            category = cell.Option.Category;
            if (begins && headings.TryGetValue(category, out var heading)) heading.LocalPosition = new(0, -top, 0);
            cell.Object.LocalPosition = new(column * (CellWidth + Gap), -top, 0);
            column += ColumnsOf(cell.Option);
            bottom = Math.Max(bottom, top + cell.Height);
        }
        if (bottom == Height) return;
        Height = bottom;
        backdrop?.Size = backdrop.Size with { Y = Height };
        OnResized.Raise();
    }
}
