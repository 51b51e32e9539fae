/*
 * Compares neighbouring rows of the loaded tables, in the order in which they stand there, and
 * reports the row that breaks the sequence. Run does the simple comparisons itself and leaves the
 * rest to local functions, which share its tables parameter. Faults of a row go through the local
 * Complain, which is silent for a table that lacks rows, because a row left out would look like a
 * gap. CheckOpponents looks for missing names instead of wrong rows, so it asks about lacking rows
 * itself.
 */
namespace Brinewake.Program.Checks.Tables;

/// <summary>Levels, stages and leagues follow each other without gaps, and every period ends after it begins.</summary>
sealed class OrderCheck : ITableCheck
{
    public void Run(CheckedTables tables)
    {
        CheckLevels();
        CheckCampaign();
        CheckOpponents();
        // The last league is left out, so its end may be at or below its beginning.
        foreach (var league in SkirmishLeagueTemplateList.Iterator.SkipLast(1))
            if (league.toRating <= league.fromRating)
                Complain("SkirmishLeagueTemplateList", league, "to_rating", "a league ends above its beginning");
        // Players between two leagues would come into the highest one.
        foreach (var (before, league) in SkirmishLeagueTemplateList.Iterator.Zip(SkirmishLeagueTemplateList.Iterator.Skip(1)))
            if (league.fromRating != before.toRating)
                Complain("SkirmishLeagueTemplateList", league, "from_rating", $"'{before.id}' ends at {before.toRating}, so this league begins there");
        // Equal numbers are faults too, here and in the other calls of Rising.
        Rising("ArmadaRewards", "rating_to_reach", ArmadaRewardsList.Iterator, row => row.ratingToReach);
        Rising("DailyTasksMilestoneTemplateList", "required_points", DailyTasksMilestoneTemplateList.Iterator, row => row.RequiredDailyTaskPoints);
        // Stages are grouped by achievement, since the first stage of one may well ask for less
        // than the last stage of another.
        foreach (var stages in AchievementTemplateList.Iterator.GroupBy(row => row.BaseId))
            Rising("AchievementTemplateList", "base_arg", stages, row => row.baseConditionArg);
        // Only the days count, so a season that starts and ends on the same day passes.
        foreach (var season in BattlePassTemplateList.Iterator.Where(row => row.end.Date < row.start.Date))
            Complain("BattlePassTemplateList", season, "end_date", "a season ends after its start");
        foreach (var product in ShopContentList.Iterator.Where(row => row.TimeLimited && row.endDate < row.startDate))
            Complain("ShopContentList", product, "end_date", "a product is sold until after its start");

        void Complain(string table, AbstractTemplate row, string column, string what)
        {
            if (!tables.LacksRows(table)) tables.ComplainAt(table, row.id, column, what);
        }

        // Each row is compared with the one directly before it. For 10, 50, 20, 30 only 20 is
        // reported, since 30 is above 20 again. Fewer than two rows give no pairs.
        void Rising<T>(string table, string column, IEnumerable<T> rows, Func<T, int> value) where T : AbstractTemplate
        {
            foreach (var (before, row) in rows.Zip(rows.Skip(1)))
                if (value(row) <= value(before)) Complain(table, row, column, $"{value(row)} is not above {value(before)} of '{before.id}'");
        }

        // The game finds a level by its number, so one that is missing would stop every player there.
        void CheckLevels()
        {
            // Index counts from 0 and levels from 1, so the first row must be 'level1'. If
            // 'level3' were missing, 'level4' would stand in its place and be reported, and so
            // would the rows after it.
            var levels = LevelTemplateList.Iterator;
            foreach (var (number, level) in levels.Index())
                if (level.id != $"level{number + 1}") Complain("LevelTemplateList", level, "id", $"here 'level{number + 1}' is expected");
                else if (level.xpToNextLevel < 1 && level != levels[^1])
                    Complain("LevelTemplateList", level, "xp_to_next_level", "only the last level needs no experience");
        }

        // The game counts the builds of opponents and then finds each by its number.
        void CheckOpponents()
        {
            // Rivals count from 0 and raids from 1: a count of 3 asks for SkirmishEnemy0 to
            // SkirmishEnemy2, a highest raid level of 3 for raid1_bot to raid3_bot.
            var rivals = Enumerable.Range(0, EquipmentTemplateList.GetSkirmishPredefinedEnemiesCount()).Select(number => $"SkirmishEnemy{number}");
            var raids = Enumerable.Range(1, EquipmentTemplateList.Instance.MaxRaidLevel).Select(level => $"raid{level}_bot");
            // A rival needs a build of exactly this name, while for a raid any build that begins
            // with it is enough.
            var missing = rivals.Where(id => !EquipmentTemplateList.Contains(id))
                .Concat(raids.Where(raid => !EquipmentTemplateList.Iterator.Any(build => build.id.StartsWith(raid, StringComparison.Ordinal))));
            foreach (var id in missing.Where(_ => !tables.LacksRows("EquipmentTemplateList")))
                tables.Complain("EquipmentTemplateList", "", $"opponents are numbered without gaps, but there is no '{id}'");
        }

        void CheckCampaign()
        {
            // The place before the first stage, so the campaign may open with waypoint 1 of region
            // 0, or with waypoint 0 of the next region or map.
            var (map, region, waypoint) = (0, 0, 0);
            foreach (var stage in CampaignTemplateList.Iterator)
            {
                var at = (stage.mapIndex, stage.regionIndex, stage.wayPoint);
                // After (1, 2, 5) may come (1, 2, 6), (1, 3, 0) or (2, 0, 0). The fault goes to
                // the first of the three columns that differs from the stage before. The place
                // then moves on to this stage even if it was wrong, so that one gap is not
                // reported again for the stages after it.
                if (at != (map, region, waypoint + 1) && at != (map, region + 1, 0) && at != (map + 1, 0, 0))
                    Complain("CampaignTemplateList", stage, stage.mapIndex != map ? "map" : stage.regionIndex != region ? "region" : "waypoint",
                        $"map, region and waypoint {at} cannot follow {(map, region, waypoint)}");
                (map, region, waypoint) = at;
            }
        }
    }
}
