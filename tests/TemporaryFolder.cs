/*
 * Makes a new folder in the system's temporary directory when constructed and deletes it with all
 * its content on Dispose, so whatever uses it must be finished by then.
 */
namespace Brightwin.Tests;

/// <summary>A folder that lasts as long as its test.</summary>
sealed class TemporaryFolder : IDisposable
{
    public string Path { get; } = Directory.CreateTempSubdirectory("brightwin-test-").FullName;

    public string File(string name) => System.IO.Path.Combine(Path, name);

    public static implicit operator string(TemporaryFolder folder) => folder.Path;

    public override string ToString() => Path;

    public void Dispose() => Directory.Delete(Path, recursive: true);
}
