/*
 * Looks up the names that stand in settings, and compares settings with the tables they steer. A
 * setting has no row of its own, so the private Check takes the setting's name with its values and
 * complains about the setting. Where rows are to blame, as with daily tasks, offer rules and
 * rating prompts, the steps use tables.Check instead. Run fills the field that all the steps read
 * before it calls the first of them.
 */
namespace Brinewake.Program.Checks.Tables;

/// <summary>Settings that name rows, rewards, texts or other settings.</summary>
sealed class SettingsCheck : ITableCheck
{
    CheckedTables tables = null!;

    public void Run(CheckedTables tables)
    {
        // The parameter hides the field of the same name. Without "this" the field would stay null
        // and the steps would fail.
        this.tables = tables;
        CheckParameters();
        CheckRaid();
        CheckDailyTasks();
        CheckConditions();
    }

    void CheckParameters()
    {
        Check("GameParameters", "default_captain", [GameParameters.defaultCaptain], new("captain", CaptainTemplateList.Iterator));
        // This setting may be null. It then becomes an empty name, which Check skips.
        Check("GameParameters", "default_captain_unit_id", [GameParameters.DefaultCaptainUnitId ?? ""], new("sailor", CrewTemplateList.Iterator));
        Check("GameParameters", "adaptive_offer_min_ship_id", [GameParameters.adaptiveOfferMinShipId], new("ship", ShipTemplateList.Iterator));
    }

    void CheckRaid()
    {
        var raid = RaidSettings.Instance;
        // Each entry pairs a build with its amulets, so the list is gone through twice, once for
        // either side.
        Check("RaidSettings", "build_amulets", raid.buildAmulets.Select(build => build.buildId), new("build", EquipmentTemplateList.Iterator));
        Check("RaidSettings", "build_amulets", raid.buildAmulets.SelectMany(build => build.amulets), new("amulet", AmuletsTemplateList.Iterator));
        // Each ship for hire needs one price, so the counts must be equal: with 5 ships, both 4
        // and 6 prices are reported.
        var ships = EquipmentTemplateList.Instance.GetAllRaidMercenariesBuilds().Count;
        if (raid.mercenariesPrice.Length != ships)
            tables.Complain("RaidSettings", "mercenaries_price", $"there are {ships} ships for hire, but {raid.mercenariesPrice.Length} prices");
    }

    /// <summary>The names by which tasks are chosen for a day.</summary>
    void CheckDailyTasks()
    {
        var (settings, tasks) = (DailyTasksSettings.Data, DailyTaskTemplateList.Iterator);
        // A difficulty in the settings that no task has could never be met. The opposite direction
        // follows at the end of this method.
        Check("DailyTasksSettings", "difficulty_settings", settings.DifficultySettings.Keys,
            new("difficulty of a task", [.. tasks.Select(row => row.difficultyTag)]));
        Check("DailyTasksSettings", "min_tasks_by_activity_settings", settings.MinTasksByActivitySettings.Keys,
            new("activity of a task", [.. tasks.SelectMany(row => row.activityTags)]));
        // Makers are free to invent activities, but one that only a single task has is probably mistyped if it resembles another.
        var activities = tasks.SelectMany(row => row.activityTags, (row, name) => (row.id, name)).ToLookup(use => use.name, use => use.id);
        // Goes through the activities that occur once and compares each with all the others. Its
        // own name must be left out, or it would be its own best match. "batle" on one task is
        // reported if others have "battle", while a lone "fishing" passes as long as nothing
        // resembles it.
        foreach (var activity in activities.Where(uses => uses.Count() == 1))
            if (Nearest.Hint(activity.Key, activities.Select(other => other.Key).Where(name => name != activity.Key)) is { Length: > 0 } hint)
                tables.Complain("DailyTaskTemplateList", activity.First(), $"only this task has the activity '{activity.Key}'.{hint}");
        // The other direction: each task needs a difficulty that the settings know. It runs only
        // if every difficulty in the settings is used and no settings rows are missing. Otherwise
        // a single "hrad" in the settings, reported above, would bring a complaint for each "hard"
        // task as well.
        if (settings.DifficultySettings.Keys.All(name => tasks.Any(row => row.difficultyTag == name)) && !tables.LacksRows("DailyTasksSettings"))
            tables.Check("DailyTaskTemplateList", tasks, row => row.difficultyTag,
                new("difficulty in DailyTasksSettings", [.. settings.DifficultySettings.Keys]));
    }

    /// <summary>A condition on a parameter that no row sets would never change.</summary>
    void CheckConditions()
    {
        var rules = OffersShowRulesTemplateList.Iterator;
        // Only triggers on parameters name one, so the others are filtered out. No row sets
        // "first_login_of_day", so it is added by hand.
        tables.Check("OffersShowRulesTemplateList", rules, row => row.triggers.OfType<ParamTrigger>().Select(trigger => trigger.Name),
            new("parameter that a rule sets", [.. rules.SelectMany(row => row.setParamNames), "first_login_of_day"]));
        var prompts = RateMeTemplateList.Iterator;
        // Prompts are held against the parameters that prompts set, not against those of the offer
        // rules.
        tables.Check("RateMeTemplateList", prompts, row => row.socialTriggers.OfType<ParamTrigger>().Select(trigger => trigger.Name),
            new("parameter that a prompt sets", [.. prompts.SelectMany(row => row.setParamNames), "first_login_of_day"]));
    }

    /// <summary>
    /// An empty name counts as a setting left blank and is passed over. Each unknown name gets its
    /// own complaint.
    /// </summary>
    void Check(string table, string setting, IEnumerable<string> names, Names known)
    {
        foreach (var name in names)
            if (name.Length > 0 && !known.All.Contains(name))
                tables.Complain(table, setting, name, known);
    }
}
