namespace Brinewake.Program.Checks;

/// <summary>Templates only name items, captains, products and elements that exist.</summary>
sealed class IdsCheck : IContentCheck
{
    public string Name => "ids";

    public IEnumerable<string> Run()
    {
        using var world = TableWorld.Open();
        var items = new Names("item", [.. WeaponTemplateList.Iterator, .. CrewTemplateList.Iterator, .. UtilityEquipmentTemplateList.Iterator]);
        var elements = new Names("id of an element", [.. TemplateWords.All.Where(word => word.Name == "id").Select(word => word.Value)]);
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
        };
        return
        [
            .. from word in TemplateWords.All
               where known.TryGetValue(word.Name, out var names) && !names.All.Contains(word.Value)
               select $"{word.Place}: {known[word.Name].Miss(word.Value)}",
        ];
    }
}
