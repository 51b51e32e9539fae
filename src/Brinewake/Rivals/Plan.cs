using System.Globalization;
using Brinewake.Program.Checks;

namespace Brinewake.Program.Rivals;

/// <summary>What a captain wants on deck, without positions. The parts are placed in turn, again and again, until the ship is full.</summary>
/// <param name="Column">Where the first part is placed; the others follow around it.</param>
sealed record Plan(ShipTemplate Ship, Style Style, string Captain, int Column, string[] Parts)
{
    const int LongestPlan = 7;
    /// <summary>For how many levels an item counts as new.</summary>
    const int LevelsOfNewItems = 3;

    public static Plan New(ShipTemplate ship, Style style, int level, Random luck) =>
        new(ship, style, AnyCaptain(level, luck), luck.Next(ship.gridSize.y),
            [.. Enumerable.Range(0, luck.Next(2, LongestPlan)).Select(_ => style.Part(level, luck))]);

    public static Plan Of(Rival rival, Style style)
    {
        var words = rival.Plan.Split(' ');
        return new(ShipTemplateList.Get(rival.Ship), style, rival.Captain.Split(',')[0],
            int.Parse(words[0], CultureInfo.InvariantCulture), words[1..]);
    }

    /// <summary>In the format of the sheet.</summary>
    public string Text => $"{Column} {string.Join(' ', Parts)}";

    static string AnyCaptain(int level, Random luck)
    {
        var open = CaptainTemplateList.Iterator
            .Where(captain => !captain.isUnavailableForUser && captain.crewTemplateId.Length > 0 && captain.IsAvailableForUser(level)).ToArray();
        return open.Length == 0 ? GameParameters.defaultCaptain : open[luck.Next(open.Length)].id;
    }

    public bool IsOpen(int level) =>
        DeckLayout.ItemsOf(Parts).All(item => Utils.GetTemplateById(item).IsAvailableForUser(level))
        && CaptainTemplateList.Get(Captain).IsAvailableForUser(level);

    /// <summary>Whether the deck is valid, in its style, and led by a captain who can help its crew.</summary>
    public bool IsSound(int level) =>
        Style.Allows(Parts) && CaptainTemplateList.Get(Captain) is var captain
        && captain.Suits(DeckLayout.ItemsOf(Parts), captain.MaximumUpgradeLevel) && Build(level) != null;

    public Plan Changed(int level, Random luck)
    {
        var parts = Parts.ToList();
        for (var changes = luck.Next(1, 3); changes > 0; changes--)
            switch (luck.Next(6))
            {
                case 0 when parts.Count > 1: parts.RemoveAt(luck.Next(parts.Count)); break;
                case 1 or 2 when parts.Count < LongestPlan: parts.Insert(luck.Next(parts.Count + 1), Style.Part(level, luck)); break;
                case 3: return this with { Captain = AnyCaptain(level, luck), Column = luck.Next(Ship.gridSize.y) };
                default: parts[luck.Next(parts.Count)] = Style.Part(level, luck); break;
            }
        return this with { Parts = [.. parts] };
    }

    /// <summary>Combines parts of both plans.</summary>
    public Plan Crossed(Plan other, Random luck) => this with
    {
        Captain = luck.Next(2) == 0 ? Captain : other.Captain,
        Parts = [.. Parts.Concat(other.Parts).OrderBy(_ => luck.Next()).Take(luck.Next(2, LongestPlan + 1))],
    };

    /// <summary>With an additional item, which gets a gunner if it is a gun, or with another captain.</summary>
    public Plan With(string item)
    {
        if (CaptainTemplateList.TryGetValue(item, out _)) return this with { Captain = item };
        var part = Utils.GetTemplateById(item) is WeaponTemplate ? item + "+crew_gunner" : item;
        return this with { Parts = [part, .. Parts.Where(other => other != part)] };
    }

    /// <summary>With one of the newest items, so that players see what they could have themselves. Unchanged if none fits.</summary>
    public Plan WithNewest(int level)
    {
        var items = WeaponTemplateList.Iterator.Concat<AbstractEquipmentTemplate>(CrewTemplateList.Iterator)
            .Concat(UtilityEquipmentTemplateList.Iterator)
            .Where(item => item.IsAvailableForUser(level) && item.levelRequired > level - LevelsOfNewItems).OrderByDescending(item => item.levelRequired).ToArray();
        if (Array.Exists(items, item => DeckLayout.ItemsOf(Parts).Contains(item.id))) return this;
        return items.Select(item => With(item.id)).FirstOrDefault(plan => plan.IsSound(level)) ?? this;
    }

    /// <summary>Builds the ship as a player of this level would have it, or returns null if the deck would be invalid.</summary>
    public Rival? Build(int level)
    {
        var hulls = UsualProgress.Hulls(Ship, level);
        var rival = new Rival("", "", "", 0, 0, Style.Name, Ship.id, string.Join(',', hulls),
            $"{Captain},{UsualProgress.OfCaptain(CaptainTemplateList.Get(Captain), level)}", UsualProgress.OfShip(Ship, level),
            UsualProgress.OfItems(level), Lay(hulls), Text);
        return BuildFaults.Of(rival.Template).Any() ? null : rival.Weighed();
    }

    /// <summary>The deck in the format of the tables.</summary>
    public string Lay(int[] hulls) => DeckLayout.Fill(Ship, hulls, Captain, Column, Parts, Style.Load);
}
