namespace Brinewake.Battle.Boosters;

/// <summary>Weather for one battle.</summary>
public abstract class BattleBooster : IBooster
{
    public readonly BoosterTemplate template;
    readonly string abilityTemplateId = "";
    SimpleBattleLogic battleLogic = null!;
    bool isPlayer;

    protected BattleBooster(BoosterTemplate template)
    {
        this.template = template;
        var parameters = new Dictionary<string, string>();
        Utils.ReadStringDictionary(template.parameters, ref parameters);
        Utils.ReadString(parameters, "ability", ref abilityTemplateId);
    }

    public BoosterTemplate Template => template;
    public void Init(SimpleBattleLogic battleLogic, bool isPlayer) => (this.battleLogic, this.isPlayer) = (battleLogic, isPlayer);
    public bool CanBeUsed() => BattleLogic.DoesInstanceExist();

    public void Use()
    {
        var ability = (AbstractBoosterBattleAbility)CreateAbility();
        ability.SetBooster(this);
        ability.Init(battleLogic, isPlayer);
    }

    public string[] GetBoosterValues() => CreateAbility().GetValuesForLocalization();
    IAbility CreateAbility() => BoosterBattleAbilityTemplateList.Get(abilityTemplateId).Create();
}
