/*
 * A sailor as equipment, with a healing parameter of his own. InitData runs the base step first
 * and then starts heal from the template, which must be set by that point.
 */
namespace Brinewake.Core.Crews;

public sealed class CrewData : EquipmentData<CrewTemplate>
{
    public DataParameter heal = new();

    public CrewData() { }
    public CrewData(string templateId) => InitNew(templateId);

    public override ItemType Type => ItemType.Crew;
    protected override EquipmentType SlotType => EquipmentType.Crew;
    protected override CrewTemplate? FindTemplate() => CrewTemplateList.Get(templateId);

    protected override void InitData()
    {
        base.InitData();
        heal.Init(template.heal);
    }
}
