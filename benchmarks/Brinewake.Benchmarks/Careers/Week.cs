/*
 * Turns the state of a career into one row of a Markdown table. Of reads the player's data through
 * the rules at the moment of the call and keeps only texts and numbers. ToString prints them in
 * the order of the columns in Head, so a new column needs a change in both.
 */
namespace Brinewake.Benchmarks.Careers;

/// <summary>What a player still has before him in each mode at the end of a week, and what he got in it.</summary>
sealed record Week(int Number, string Level, int Coins, string League, string Campaign, string Armada, string Raid, string Event, string Season, int Upgrades, string[] New)
{
    const int Shown = 8;

    public const string Head =
        "| week | level | coins | league | campaign | armada | raid | event | season | upgrades | new |\n|---|---|---|---|---|---|---|---|---|---|---|";

    public static Week Of(int number, Rules rules, Modes modes, IEnumerable<Day> days)
    {
        var me = rules.Me;
        // Sorted upwards, so the first one is the nearest rival. With rivals at 500, 450 and 400
        // and an own rating of 420, two are ahead: place 3, and 30 to the next. Equal ratings
        // don't count as ahead.
        var ahead = rules.Rivals.Where(rating => rating > me.skirmishRating).Order().ToArray();
        // Takes the first match, so the rows must be in ascending order of rating. Null means that
        // every reward has been reached.
        var step = ArmadaRewardsList.Iterator.FirstOrDefault(row => row.ratingToReach > me.armada.rating);
        var (season, race) = (me.battlePass, modes.Event);
        return new(number,
            me.level == LevelTemplateList.Count ? "highest" : $"{me.level}, {100 * me.experience / LevelTemplateList.Get($"level{me.level}").xpToNextLevel} %",
            me.softCash,
            rules.League.Length == 0 ? "-" : $"{rules.League} {ahead.Length + 1}., {(ahead.Length > 0 ? $"{ahead[0] - me.skirmishRating} to the next" : "FIRST")}",
            rules.Stage?.id ?? "over",
            step == null ? "OVER" : $"{me.armada.rating} / {step.ratingToReach}",
            me.raidData is { } raid ? $"{raid.raidLevel}{(raid.isCleared ? " cleared" : $": {raid.enemyDefeatedCount} beaten")}" : "-",
            race == null ? "race" : $"{race.points} / {ShortEventsScheduleTemplateList.Get(race.eventRecordTemplateId!).Event.MaxPoints}",
            season == null ? "-" : $"{season.points / BattlePassTemplateList.Get(season.id!).pointsPerMilestone}",
            days.Sum(day => day.Upgrades), [.. days.SelectMany(day => day.Opened)]);
    }

    /// <summary>
    /// Of 11 new things, 8 are named and "and 3 more" follows.
    /// </summary>
    public override string ToString() =>
        $"| {Number} | {Level} | {Coins} | {League} | {Campaign} | {Armada} | {Raid} | {Event} | {Season} | {Upgrades} | {string.Join(", ", New.Take(Shown))}{(New.Length > Shown ? $" and {New.Length - Shown} more" : "")} |";
}
