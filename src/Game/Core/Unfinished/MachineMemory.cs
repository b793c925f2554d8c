using System.Collections.Concurrent;
using System.Reflection;

namespace Brightwin;

/// <summary>
/// Marks what a machine remembers of its last spins, and forgets when the player leaves: held cells, counters, the order of a bag. A spin that
/// comes back after the program was killed finds it as it was, and so does a round of free spins. A part of a machine may have marks of its own.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class Remembered : Attribute;

/// <summary>Moves the remembered fields of a machine into texts and back.</summary>
static class MachineMemory
{
    static readonly ConcurrentDictionary<Type, Mark[]> known = new();

    /// <param name="Key">A private field may have the name of one further up.</param>
    sealed record Mark(FieldInfo Field, string Key);

    static Mark[] Of(Type type) => known.GetOrAdd(type, static type =>
    {
        Mark[] above = type.BaseType is { } parent ? Of(parent) : [];
        return
        [
            .. above,
            .. from field in type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
               where field.IsDefined(typeof(Remembered))
               select new Mark(field, Array.Exists(above, mark => mark.Key == field.Name) ? $"{type.Name}.{field.Name}" : field.Name),
        ];
    });

    static bool HasMarks(object part) => Of(part.GetType()).Length > 0;

    public static Dictionary<string, string> Write(object machine) =>
        Of(machine.GetType()).ToDictionary(mark => mark.Key, mark => TextOf(mark.Field.GetValue(machine)));

    static string TextOf(object? value) => value switch
    {
        SymbolGrid board => board.Text,
        not null when HasMarks(value) => RecordJson.Write(Write(value)),
        _ => RecordJson.Write(value, points: false),
    };

    /// <summary>Writes the memory of a machine that goes on, and reads again what is more than its text: in what order a bag fills up is in none.</summary>
    public static Dictionary<string, string> WriteAndGoOn(SlotMachine machine)
    {
        var memory = Write(machine);
        Read(machine, memory, onlyBags: true);
        return memory;
    }

    /// <summary>What an update of the game has changed, or a damaged file holds, stays as the machine has it.</summary>
    public static void Read(object machine, Dictionary<string, string> memory, bool onlyBags = false)
    {
        foreach (var (field, key) in Of(machine.GetType()))
        {
            if (!memory.TryGetValue(key, out var text)) continue;
            try
            {
                var now = field.GetValue(machine);
                if (onlyBags && now is not (RandomSet or RandomSet[]) && (now is null || !HasMarks(now))) continue;
                if (now is SymbolGrid board) board.Text = text;
                else if (now is Array { Rank: 2 } cells) Fill(cells, (Array)RecordJson.Read(text, cells.GetType().GetElementType()!.MakeArrayType()));
                else if (now is not null && HasMarks(now)) Read(now, RecordJson.Read<Dictionary<string, string>>(text), onlyBags);
                else field.SetValue(machine, text == "null" ? null : Checked(RecordJson.Read(text, field.FieldType), now));
            }
            catch (FormatException e)
            {
                Log.Warn($"{machine.GetType().Name} has forgotten its {field.Name}: {e.Message}");
            }
        }
    }

    static void Fill(Array board, Array cells)
    {
        _ = Checked(cells, board);
        for (var cell = 0; cell < cells.Length; cell++) board.SetValue(cells.GetValue(cell), cell / board.GetLength(1), cell % board.GetLength(1));
    }

    static object Checked(object read, object? now) => read is Array cells && now is Array present && cells.Length != present.Length
        ? throw new FormatException($"Expected {present.Length} entries, found {cells.Length}.")
        : read;
}
