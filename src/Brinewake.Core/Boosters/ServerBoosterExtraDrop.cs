/*
 * Reads a chance and a bonus from the template's parameters when created. After a victory, Use
 * makes one random draw and, if it succeeds, applies the bonus to the soft cash and the experience
 * of the reward.
 */
namespace Brinewake.Core.Boosters;

/// <summary>A victory brings a bonus with some chance.</summary>
public sealed class ServerBoosterExtraDrop : ServerBooster
{
    readonly float chance;
    readonly DataParameter bonus;

    public ServerBoosterExtraDrop(BoosterTemplate template) : base(template)
    {
        var (parameters, raw) = (new Dictionary<string, string>(), "");
        Utils.ReadStringDictionary(template.parameters, ref parameters);
        Utils.ReadFloat(parameters, "chance", ref chance);
        Utils.ReadString(parameters, "bonus", ref raw);
        bonus = new(raw);
    }

    public override bool CanBeUsed() => isVictory;

    public override void Use()
    {
        // A draw above the chance brings nothing: with a chance of 0.25, a draw of 0.3 stops here
        // and 0.2 goes on. So does a response without a reward stop here.
        if (Utils.RandomFloat() > chance || response.reward is not { } reward) return;
        reward.softCash = Utils.AddValue(reward.softCash, bonus);
        reward.experience = Utils.AddValue(reward.experience, bonus);
    }

    public override string[] GetBoosterValues() => [AbilityValues.WholePercent(chance)];
}
