/*
 * Turns the reward columns of four sheets into rows of the reward table. Make hands each source
 * row to Rows, with the tag that its rewards get; Rows splits the text at "; ", matches each part
 * and copies its pieces into a new row. A part that does not match throws, so Workbook.Each
 * reports the source row and leaves out all its rewards.
 */
using System.Text.RegularExpressions;

namespace Brinewake.Program.Sheets;

/// <summary>
/// Expands the short notation for rewards. "soft*60+14/1; hard*2@40; ~70 random_booster*1; ~30 lootbox:lootbox_crate" means 60 coins plus 14 per
/// player level, 2 gems with a chance of 40 percent, and one of the last two, with weights 70 and 30. "level_{4,6}" stands for two tags.
/// </summary>
sealed partial class RewardRows : IRows
{
    public string File => "RewardTemplateList";

    public IEnumerable<Row> Make(Workbook book) =>
    [
        .. book.Each("RewardTemplateList", row => Rows(row, row.Get("tag"), "reward")),
        .. book.Each("SkirmishLeagueTemplateList", row => Rows(row, $"league_{row.Id}_reward", "*reward")),
        .. book.Each("LootBoxTemplateList", row => Rows(row, row.Get("reward"), "*reward")),
        .. book.Each("ShopContentList", row => row.Get("*reward").Length > 0 ? Rows(row, row.Get("reward_tag"), "*reward") : []),
    ];

    /// <summary>
    /// Replaces the first pair of braces by each choice and calls itself for the rest, so several
    /// pairs multiply: "a_{1,2}_{x,y}" gives a_1_x, a_1_y, a_2_x and a_2_y. A text without braces
    /// comes back alone.
    /// </summary>
    static string[] Tags(string text)
    {
        if (Braces().Match(text) is not { Success: true } braces) return [text];
        return [.. braces.Groups[1].Value.Split(',')
            .SelectMany(choice => Tags(text[..braces.Index] + choice + text[(braces.Index + braces.Length)..]))];
    }

    static IEnumerable<Row> Rows(Row source, string tag, string column)
    {
        var tags = Tags(tag);
        return source.Get(column).Split("; ").Select((part, place) =>
        {
            if (Part().Match(part) is not { Success: true } found)
                throw new BadDataException($"'{part}' is not a reward. Write, for example, soft*60+14/1; lootbox:lootbox_crate; hard*2@40");
            string Get(string name) => found.Groups[name].Value;
            // Only the first tag enters the id, so the second reward of "level_{4,6}" is
            // rw_level_4_2. A weight shares the column drop_chance with a chance; "alternate"
            // tells which it is.
            return new Row(source)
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
    }

    [GeneratedRegex(@"\{([^{}]+)\}")] private static partial Regex Braces();
    [GeneratedRegex(@"^(~(?<weight>\d+) )?(?<type>\w+)(:(?<value>\w+))?(\*(?<count>[\d/]+))?(\+(?<bonus>[\d.]+%?)/(?<step>\d+))?(@(?<chance>\d+))?$")]
    private static partial Regex Part();
}
