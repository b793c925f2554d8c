using System.Collections.Concurrent;
using System.Reflection;

namespace Brightwin;

/// <summary>
/// Marks what a machine remembers of its last spins, and forgets when the player leaves: held cells, counters, the order of a bag. A spin that
/// comes back after the program was killed finds it as it was.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class Remembered : Attribute;

/// <summary>Moves the remembered fields of a machine into texts and back.</summary>
static class MachineMemory
{
    static readonly ConcurrentDictionary<Type, FieldInfo[]> known = new();

    static FieldInfo[] Of(Type type) => known.GetOrAdd(type, static type =>
    [
        .. type.BaseType is { } above ? Of(above) : [],
        .. type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly).Where(field => field.IsDefined(typeof(Remembered))),
    ]);

    public static Dictionary<string, string> Write(SlotMachine machine) =>
        Of(machine.GetType()).ToDictionary(field => field.Name, field => RecordJson.Write(field.GetValue(machine), points: false));

    /// <summary>What an update of the game has changed, or a damaged file holds, stays as the machine has it.</summary>
    public static void Read(SlotMachine machine, Dictionary<string, string> memory)
    {
        foreach (var field in Of(machine.GetType()))
        {
            if (!memory.TryGetValue(field.Name, out var text)) continue;
            try
            {
                var now = field.GetValue(machine);
                if (now is Array { Rank: 2 } board) Fill(board, (Array)RecordJson.Read(text, board is bool[,]? typeof(bool[]) : typeof(int[])));
                else field.SetValue(machine, Checked(RecordJson.Read(text, field.FieldType), now));
            }
            catch (FormatException e)
            {
                Log.Warn($"{machine.type} has forgotten its {field.Name}: {e.Message}");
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
