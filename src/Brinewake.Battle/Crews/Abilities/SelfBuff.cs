namespace Brinewake.Battle.Crews.Abilities;

/// <summary>A buff that the sailor gives itself when it begins certain work.</summary>
public abstract class SelfBuff(AbstractBaseAbilityTemplate template) : CrewBattleAbility(template)
{
    readonly string buffId = new AbilityValues(template.value1).Text("buff_id");

    public ItemBuff CreateBuff() => (ItemBuff)CrewAbilityTemplateList.Get(buffId).Create();
    public void Apply() => crew.ApplyBuff(CreateBuff());
    public override string[] GetValuesForLocalization() => CreateBuff().GetValuesForLocalization();
}
