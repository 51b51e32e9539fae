namespace Brinewake.Core.Skirmish;

/// <summary>Which build beats an opponent that the player has lost to.</summary>
public sealed class SkirmishTipTemplate : AbstractTemplate
{
    [Needed("enemy_template")] public string enemyTemplate = "";
    [Needed("counter_template")] public string counterTemplate = "";
    [Needed("tips_description")] public string description = "";
}
