namespace Brinewake.Core.Skirmish;

/// <summary>Recommends a build against an opponent who has beaten the player.</summary>
public sealed class SkirmishTipTemplate : AbstractTemplate
{
    [Needed("enemy_template")] public string enemyTemplate = "";
    [Needed("counter_template")] public string counterTemplate = "";
    [Needed("tips_description")] public string description = "";
}
