using System.Globalization;

namespace Brightwin;

// What a game of the maker can keep beside its knobs: it names the ones it has when the storage starts.

/// <summary>The items of each location, as objects of one key: the item's name with its properties.</summary>
public sealed class ItemsModel(Dictionary<string, object?>? data) : DefaultModel(data)
{
    /// <summary>Each item's properties, with its name under "item".</summary>
    public List<JsonDictionary> getItemsByLocation(string locationId) =>
        [.. getData().getRecords(locationId).Where(item => item.getKeys().Count > 0).Select(WithName)];

    /// <summary>Each item's properties, by the place of its location in the data; null beyond its end.</summary>
    public List<JsonDictionary>? getItemsByLocationIndex(int index) =>
        getData().getKeys().ElementAtOrDefault(index) is { } location ? getItemsByLocation(location) : null;

    static JsonDictionary WithName(JsonDictionary item)
    {
        var name = getDataName(item.getData());
        return new(new(item.getDictionary(name) ?? []) { ["item"] = name });
    }
}

/// <summary>The scrapbooks by their tags. The server tells in how many seconds each can be had; the model keeps when.</summary>
public sealed class ScrapbooksModel(Dictionary<string, object?>? data) : DefaultModel(new() { [Scrapbooks] = data?.GetValueOrDefault(Scrapbooks), ["version"] = 0 })
{
    const string Scrapbooks = "scrapbooks", Available = "available";

    public override void update(Dictionary<string, object?> data, int newVersion)
    {
        var books = new Dictionary<string, object?>();

        foreach (var (tag, value) in data)
        {
            if (value is not Dictionary<string, object?> sent) continue;
            var book = new Dictionary<string, object?>(sent);
            if (double.TryParse(Json.TextOf(sent.GetValueOrDefault(Available)), CultureInfo.InvariantCulture, out var seconds))
            {
                book[Available] = DateTimeCheat.UtcNow.AddSeconds(seconds);
                Log.Info($"Scrapbook {tag} will be available {book[Available]}");
            }
            books[tag] = book;
        }

        base.update(new() { [Scrapbooks] = books }, newVersion);
    }
}

/// <summary>The happy hours.</summary>
public sealed class SpecialsModel(Dictionary<string, object?>? data) : DefaultModel(data)
{
    public override void update(Dictionary<string, object?> data, int newVersion) => base.update(new() { ["specials"] = data }, newVersion);
}

public sealed class PromotionsModel(Dictionary<string, object?>? data) : DefaultModel(data);

public sealed class LocationsModel(Dictionary<string, object?>? data) : DefaultModel(data);

public sealed class PackagesModel(Dictionary<string, object?>? data) : DefaultModel(data);
