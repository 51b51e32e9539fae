using System.Text.RegularExpressions;

namespace Brinewake.Program.Sheets;

/// <summary>
/// Expands the short notation for rewards. "soft*60+14/1; hard*2@40; ~70 random_booster*1; ~30 lootbox:lootbox_crate" means 60 coins plus 14 per
/// player level, 2 gems with a chance of 40 percent, and one of the last two, with weights 70 and 30. "level_{4,6}" stands for two tags.
/// </summary>
sealed partial class RewardRows : IRows
{
    public string File => "RewardTemplateList";

    public IEnumerable<Row> Make() => Written().SelectMany(reward => Rows(reward.Row, Tags(reward.Tag), reward.Text));

    static IEnumerable<(Row Row, string Tag, string Text)> Written() =>
        Sheet.Read("RewardTemplateList").Select(row => (row, row.Get("tag"), row.Get("reward")))
            .Concat(Sheet.Read("SkirmishLeagueTemplateList").Select(row => (row, $"league_{row.Id}_reward", row.Get("*reward"))))
            .Concat(Sheet.Read("LootBoxTemplateList").Select(row => (row, row.Get("reward"), row.Get("*reward"))))
            .Concat(Sheet.Read("ShopContentList").Where(row => row.Get("*reward").Length > 0)
                .Select(row => (row, row.Get("reward_tag"), row.Get("*reward"))));

    static string[] Tags(string text)
    {
        if (Braces().Match(text) is not { Success: true } braces) return [text];
        return [.. braces.Groups[1].Value.Split(',')
            .SelectMany(choice => Tags(text[..braces.Index] + choice + text[(braces.Index + braces.Length)..]))];
    }

    static IEnumerable<Row> Rows(Row source, string[] tags, string text) => text.Split("; ").Select((part, place) =>
    {
        if (Part().Match(part) is not { Success: true } found) throw new BadDataException($"{source.Place}: '{part}' is not a reward");
        string Get(string name) => found.Groups[name].Value;
        return new Row(source.Place)
            .With("id", $"rw_{tags[0]}_{place + 1}")
            .With("tag", string.Join(',', tags))
            .With("type", Get("type"))
            .With("value", Get("value"))
            .With("count", Get("count"))
            .With("drop_chance", Get("chance") + Get("weight"))
            .With("level_bonus", Get("bonus"))
            .With("level_bonus_step", Get("step"))
            .With("alternate", Get("weight").Length > 0 ? "1" : "");
    });

    [GeneratedRegex(@"\{([^{}]+)\}")] private static partial Regex Braces();
    [GeneratedRegex(@"^(~(?<weight>\d+) )?(?<type>\w+)(:(?<value>\w+))?(\*(?<count>[\d/]+))?(\+(?<bonus>[\d.]+%?)/(?<step>\d+))?(@(?<chance>\d+))?$")]
    private static partial Regex Part();
}
