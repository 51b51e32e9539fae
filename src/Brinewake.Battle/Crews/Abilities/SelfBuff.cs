namespace Brinewake.Battle.Crews.Abilities;

/// <summary>Gives the sailor a buff when he starts a certain task.</summary>
public abstract class SelfBuff(AbstractBaseAbilityTemplate template) : CrewBattleAbility(template)
{
    readonly string buffId = new AbilityValues(template.value1).Text("buff_id");

    public ItemBuff CreateBuff() => (ItemBuff)CrewAbilityTemplateList.Get(buffId).Create();
    public void Apply() => crew.ApplyBuff(CreateBuff());
    public override string[] GetValuesForLocalization() => CreateBuff().GetValuesForLocalization();
}
