/*
 * Turns the text of an event into bound method calls. References.Connect creates the binder once
 * the index of all pieces stands, and hands it the texts collected while the file was read. Bind
 * splits a text into calls, and BindOne finds target and method for each, using Convert for an
 * argument in brackets. A call that can't be resolved is reported and left out, while the others
 * are still bound. Methods only supplies names for the hint in that report.
 */
using System.Globalization;

namespace Brightwin.Engine;

/// <summary>Binds what a file writes behind an event, such as OnClick="Close" or "#Wheel.Spin(3)", to methods.</summary>
sealed class EventBinder(PieceIndex tree, Faults faults)
{
    /// <summary>What the pointer tells every component of the object that it is on.</summary>
    static readonly IReadOnlyDictionary<string, Slot> ofPointer = Shape.Of(typeof(ClickListener)).Slots;

    public void Bind(Event to, string eventName, string text, Piece at, ContentPlace place)
    {
        // Spaces part the calls: "Close #Wheel.Spin(3)" gives two, so an argument can hold no
        // space itself.
        foreach (var call in text.Split(' ', StringSplitOptions.RemoveEmptyEntries)) BindOne(to, eventName, call, at, place);
    }

    void BindOne(Event to, string eventName, string call, Piece at, ContentPlace place)
    {
        var bracket = call.IndexOf('(');
        // Null means no brackets at all, while "Close()" gives an empty text; the two take
        // different ways further down.
        var given = bracket > 0 ? call[(bracket + 1)..].TrimEnd(')') : null;
        var method = bracket > 0 ? call[..bracket] : call;
        var from = at;
        var named = method[0] == '#';
        if (named)
        {
            // The last dot parts path and method: "#Wheel.Spin" gives target "Wheel" and method
            // "Spin".
            var dot = method.LastIndexOf('.');
            var target = dot < 0 ? method[1..] : method[1..dot];
            var found = tree.Find(at, target);
            if (dot < 0 || found.Count != 1)
            {
                faults.Add(place, dot < 0 ? $"{eventName}: write {call}.Method" : $"{eventName}: {found.Count} objects are called {target}");
                return;
            }
            from = found[0];
            method = method[(dot + 1)..];
        }

        // Without a name the search climbs from the piece itself and ends before the screen, which
        // has no parent. A named object gets one round only.
        for (var piece = from; piece?.Parent is not null; piece = named ? null : piece.Parent)
        {
            foreach (var target in piece.Object.Components.Cast<EngineObject>().Append(piece.Object))
            {
                // a button whose click calls "OnClick" means somebody else's
                if (method == eventName && ReferenceEquals(piece, at) && Shape.Of(target.GetType()).Slots.ContainsKey(eventName)) continue;
                if (Messages.Find(target.GetType(), method) is not { } info) continue;
                if (method == eventName && ReferenceEquals(piece, at) && ofPointer.ContainsKey(eventName))
                {
                    faults.Add(place, $"{eventName}: {target.GetType().Name} hears it without being named, and would hear it twice");
                    return;
                }
                var wanted = info.GetParameters();
                // A method without parameters can't take the argument, so the search goes on; this
                // also makes wanted[0] exist below.
                if (given is not null && wanted.Length == 0) continue;
                to.Bind(new(target, info, given is null ? null : Convert(given, wanted[0].ParameterType, eventName, place)));
                return;
            }
        }
        faults.Add(place, $"{eventName}: there is no method {method} {(named ? $"on {from.Object.Name}" : "on this object or above it")}{Faults.Near(method, Methods(from, named))}");
    }

    object? Convert(string given, Type type, string eventName, ContentPlace place)
    {
        try
        {
            // The invariant culture makes "1.5" mean the same on every machine. An unknown enum
            // name ends in the ArgumentException caught below.
            return type.IsEnum ? Enum.Parse(type, given) : System.Convert.ChangeType(given, type, CultureInfo.InvariantCulture);
        }
        catch (Exception e) when (e is FormatException or InvalidCastException or OverflowException or ArgumentException)
        {
            faults.Add(place, $"{eventName}: '{given}' is not {ValueReader.Kind(type)}");
            return null;
        }
    }

    /// <summary>
    /// DeclaredOnly leaves out what a component inherits, and names with '&lt;' belong to lambdas
    /// and local functions, which no file can call.
    /// </summary>
    static IEnumerable<string> Methods(Piece from, bool only)
    {
        const System.Reflection.BindingFlags own = System.Reflection.BindingFlags.Instance | System.Reflection.BindingFlags.Public | System.Reflection.BindingFlags.NonPublic | System.Reflection.BindingFlags.DeclaredOnly;
        for (var piece = from; piece is not null; piece = only ? null : piece.Parent)
            foreach (var component in piece.Object.Components)
                foreach (var method in component.GetType().GetMethods(own))
                    if (!method.IsSpecialName && !method.Name.Contains('<')) yield return method.Name;
    }
}
