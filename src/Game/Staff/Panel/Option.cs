using System.Globalization;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Brightwin;

/// <summary>Makes a public member of a page a row of the panel. A method with arguments has one row for each set of them.</summary>
/// <param name="name">Left out, the row is called like its member.</param>
/// <param name="sort">Place within the category; rows of the same value stand as they are declared.</param>
/// <param name="line">Where it is declared; the compiler fills it in.</param>
[AttributeUsage(AttributeTargets.Method | AttributeTargets.Property, AllowMultiple = true)]
public sealed class OptionAttribute(string category, string? name = null, int sort = 0, [CallerLineNumber] int line = 0) : Attribute
{
    public string Category => category;
    public string? Name => name;
    public int Sort => sort;
    public int Line => line;

    /// <summary>The arguments with which the row calls its method.</summary>
    public object[] With { get; set; } = [];

    public double Min { get; set; } = int.MinValue;
    public double Max { get; set; } = int.MaxValue;
    public double Step { get; set; } = 1;

    /// <summary>What it acts on is there in machines alone. A row that is pinned there can still be pressed elsewhere.</summary>
    public bool InMachine { get; set; }

    /// <summary>How many columns the row takes; a text that takes several may have several lines.</summary>
    public int Columns { get; set; } = 1;
}

public enum OptionKind { Action, Toggle, Number, Choice, Value }

/// <summary>One row of a page: what it is called, and how it is read and changed.</summary>
public sealed class Option
{
    readonly object page;
    readonly MemberInfo member;
    readonly OptionAttribute mark;

    public Option(object page, MemberInfo member, OptionAttribute mark)
    {
        (this.page, this.member, this.mark) = (page, member, mark);
        Kind = member switch
        {
            not PropertyInfo => OptionKind.Action,
            PropertyInfo { SetMethod: not { IsPublic: true } } => OptionKind.Value,
            PropertyInfo { PropertyType.IsEnum: true } => OptionKind.Choice,
            _ => Property.PropertyType == typeof(bool) ? OptionKind.Toggle : OptionKind.Number,
        };
    }

    public OptionKind Kind { get; }
    public string Category => mark.Category;
    public string Name => mark.Name ?? member.Name;
    public int Sort => mark.Sort;
    public int Columns => mark.Columns;

    public object? Value
    {
        get => Call(Property.GetMethod!, []);
        set => Call(Property.SetMethod!, [value]);
    }

    public string Text => Convert.ToString(Value, CultureInfo.InvariantCulture) ?? "";

    PropertyInfo Property => (PropertyInfo)member;

    /// <summary>Runs an action, flips a toggle, or goes one step on.</summary>
    public void Press()
    {
        if (mark.InMachine && !GameLevelLoadLogic.InGame) DebugMessageDisplay.DisplayMessage(BrightwinSROptionsMain.OnlyInMachine);
        else if (Kind == OptionKind.Action) Call((MethodInfo)member, mark.With);
        else if (Kind == OptionKind.Toggle) Value = !(bool)Value!;
        else Step(1);
    }

    /// <summary>A number stays within its range, a choice goes round.</summary>
    public void Step(int steps)
    {
        if (Kind == OptionKind.Choice)
        {
            var choices = Enum.GetNames(Property.PropertyType);
            Value = Enum.Parse(Property.PropertyType, choices[(Array.IndexOf(choices, Value!.ToString()) + steps + choices.Length) % choices.Length]);
        }
        else if (Kind == OptionKind.Number)
        {
            // tenths that are added up don't stay tenths
            const int places = 4;
            var next = Math.Round(Convert.ToDouble(Value, CultureInfo.InvariantCulture) + steps * mark.Step, places);
            Value = Convert.ChangeType(Math.Clamp(next, mark.Min, mark.Max), Property.PropertyType, CultureInfo.InvariantCulture);
        }
    }

    object? Call(MethodInfo method, object?[] arguments) => method.Invoke(page, BindingFlags.DoNotWrapExceptions, null, arguments, null);
}
