namespace Brightwin;

/// <summary>Reads values of enumerations from text.</summary>
public static class EnumUtil
{
    /// <summary>The value of that name in any case; another text throws.</summary>
    public static T ParseEnum<T>(string value) where T : struct, Enum => Enum.Parse<T>(value, ignoreCase: true);
}
