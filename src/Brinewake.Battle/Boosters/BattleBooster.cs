/*
 * Turns a booster template into a running weather ability. The constructor reads the ability's id
 * from the template's parameters, Init stores the battle and the side, and Use creates the
 * ability, starts it and switches the scenery. Init must come before Use, which passes battleLogic
 * on.
 */
namespace Brinewake.Battle.Boosters;

/// <summary>Weather for one battle: its ability and its visual effects.</summary>
public abstract class BattleBooster : IBooster
{
    public readonly BoosterTemplate template;
    readonly EnvironmentEffectsManager.EnvironmentName weather;
    readonly string abilityTemplateId = "";
    SimpleBattleLogic battleLogic = null!;
    bool isPlayer;

    protected BattleBooster(BoosterTemplate template, EnvironmentEffectsManager.EnvironmentName weather)
    {
        (this.template, this.weather) = (template, weather);
        var parameters = new Dictionary<string, string>();
        Utils.ReadStringDictionary(template.parameters, ref parameters);
        Utils.ReadString(parameters, "ability", ref abilityTemplateId);
    }

    public BoosterTemplate Template => template;
    public void Init(SimpleBattleLogic battleLogic, bool isPlayer) => (this.battleLogic, this.isPlayer) = (battleLogic, isPlayer);
    public bool CanBeUsed() => BattleLogic.DoesInstanceExist();

    public void Use()
    {
        // The id must lead to an AbstractBoosterBattleAbility, or the cast throws.
        var ability = (AbstractBoosterBattleAbility)CreateAbility();
        ability.SetBooster(this);
        ability.Init(battleLogic, isPlayer);
        EnvironmentEffectsManager.Instance.SetEnvironmentEffects(weather);
    }

    /// <summary>
    /// Creates an ability just for its texts, so Init is not needed.
    /// </summary>
    public string[] GetBoosterValues() => CreateAbility().GetValuesForLocalization();
    IAbility CreateAbility() => BoosterBattleAbilityTemplateList.Get(abilityTemplateId).Create();
}
