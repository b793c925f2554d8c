/*
 * Finds a .png, .jpg or .webp file for the path and reads it into a picture; LoadAsync leaves only
 * the reading to the thread pool, while the search through Resources stays on the caller's thread.
 */
namespace Brightwin.Engine;

/// <summary>Gives the pictures that lie as files in the content folder.</summary>
sealed class ContentPictures : AssetSource
{
    public override object? Load(Type type, string path) => FileOf(type, path) is { } file ? Read(file, path) : null;

    public override Task<object?>? LoadAsync(Type type, string path) => FileOf(type, path) is { } file ? Task.Run(() => (object?)Read(file, path)) : null;

    static string? FileOf(Type type, string path) => type == typeof(Picture) ? Resources.Folder.File(path, ".png", ".jpg", ".webp") : null;

    static Picture Read(string file, string path) => Picture.FromFile(File.ReadAllBytes(file), path);
}
