/*
 * Lets a machine's class declare its machine type, and maps each type so declared to the name of
 * its class.
 */
using System.Reflection;

namespace Brightwin;

/// <summary>Marks the class of a machine that isn't called TYPESlotMachine.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class MachineOfAttribute(MachineType type) : Attribute
{
    public MachineType Type => type;

    /// <summary>
    /// Two classes marked with the same type would make ToDictionary throw.
    /// </summary>
    internal static IReadOnlyDictionary<MachineType, string> ClassNames { get; } = Classes.All.Values
        .Where(it => it.IsSubclassOf(typeof(SlotMachine)) && it.IsDefined(typeof(MachineOfAttribute)))
        .ToDictionary(it => it.GetCustomAttribute<MachineOfAttribute>()!.Type, it => it.Name);
}
