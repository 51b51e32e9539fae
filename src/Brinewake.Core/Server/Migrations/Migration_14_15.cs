/*
 * Recovers old values from the stored JSON: collected battle pass rewards become counts per
 * milestone, while reset resources and boosters become compensation. The boosters are then cleared
 * from the profile, so they are not kept as well as paid for.
 */
using System.Text.RegularExpressions;
using Newtonsoft.Json.Linq;

namespace Brinewake.Core.Server.Migrations;

sealed class Migration_14_15(MigrationData data) : AbstractProfileMigration(14, data)
{
    public override bool NeedDeleteProfile(SimulatorProfileContainer container) => false;

    public override void Apply(ServerProfileData profile, string stored)
    {
        var old = JObject.Parse(stored)["profile"];
        if (profile.battlePass is { } pass) CountRewards(pass, old?["battle_pass"]?["collected_rewards_ids"]?.ToObject<string[]>() ?? []);
        // With 10 common, 4 rare and booster counts of 2 and 1, these three lines add 10 + 12 + 15
        // = 37.
        ServerSimulator.ConversionVariableCompensation += (int?)old?["reset_resource_common"] ?? 0;
        ServerSimulator.ConversionVariableCompensation += 3 * ((int?)old?["reset_resource_rare"] ?? 0);
        ServerSimulator.ConversionVariableCompensation += 5 * (old?["boosters"] as JArray ?? []).Sum(booster => (int?)booster["count"] ?? 0);
        profile.activeBoosterId = null;
        profile.boosters = [];
    }

    /// <summary>Collected rewards used to be stored by name, as in "season3_milestone12_premium".</summary>
    static void CountRewards(ServerBattlePassData pass, string[] collected)
    {
        // Escaping makes the tag match literally, and the anchor excludes rewards of other passes.
        var milestone = new Regex("^" + Regex.Escape(pass.RewardTag() + "milestone") + @"(\d+)");
        foreach (var id in collected)
            if (milestone.Match(id) is { Success: true } match)
                pass.AddRewardCount(int.Parse(match.Groups[1].ValueSpan), id.EndsWith("premium", StringComparison.Ordinal), 1);
    }
}
