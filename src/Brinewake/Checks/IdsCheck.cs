/*
 * Checks the attributes in templates whose values name something defined elsewhere. Run collects
 * the words of the templates once, maps attributes to the names that are valid for them, and
 * reports each value missing from its set. Some sets come from the tables, others from the
 * templates' own words.
 */
using Brinewake.Program.Hosting;

namespace Brinewake.Program.Checks;

/// <summary>Templates only name items, captains, products, elements and animations that exist.</summary>
sealed class IdsCheck : IContentCheck
{
    public string Name => "ids";

    public IEnumerable<string> Run()
    {
        using var world = TableWorld.Open();
        var items = new Names("item", [.. WeaponTemplateList.Iterator, .. CrewTemplateList.Iterator, .. UtilityEquipmentTemplateList.Iterator]);
        var words = TemplateWords.All.ToArray();
        // An id counts wherever it stands, so a reference may point to an element of another
        // template.
        var elements = new Names("id of an element", [.. words.Where(word => word.Name == "id").Select(word => word.Value)]);
        var clips = words.Where(word => word.Element == "clip").ToLookup(word => word.Name, word => word.Value);
        // A key is an attribute's name, or an element and an attribute with a space between. The
        // longer form separates "track state" from "clip state", which have different valid names.
        var known = new Dictionary<string, Names>
        {
            ["itemId"] = items,
            ["itemTemplateId"] = items,
            ["captainId"] = new("captain", CaptainTemplateList.Iterator),
            ["productId"] = new("product", ShopContentList.Iterator),
            // What the tutorial points at.
            ["anchor"] = elements,
            ["objectId"] = elements,
            ["equipmentGridId"] = elements,
            ["itemsPanelId"] = elements,
            // Movements are shared by models, each with clips of its own.
            ["animation_name"] = new("clip", [.. clips["name"]]),
            ["motion clip"] = new("clip", [.. clips["name"]]),
            ["track state"] = new("state of a clip", [.. clips["state"]]),
            ["track part"] = elements,
            ["clip state"] = new("state", [.. GameCode.Types.Where(type => type.IsEnum).SelectMany(Enum.GetNames),
                .. words.Where(word => (word.Element, word.Name) == ("track", "state")).Select(word => word.Value)]),
        };
        // The bare attribute is looked up first. A word with neither key has no names, and null ==
        // false is not true, so it passes. The list is filled before the method returns, while the
        // world is still open.
        return
        [
            .. from word in words
               let names = known.GetValueOrDefault(word.Name) ?? known.GetValueOrDefault($"{word.Element} {word.Name}")
               where names?.All.Contains(word.Value) == false
               select $"{word.Place}: {names.Miss(word.Value)}",
        ];
    }
}
