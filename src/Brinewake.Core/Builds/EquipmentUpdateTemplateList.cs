/*
 * Finds upgrade rows by item and parameter, and remembers the last row's item for rows that omit
 * it.
 */
namespace Brinewake.Core.Builds;

public sealed class EquipmentUpdateTemplateList : AbstractTemplateList<EquipmentUpdateTemplateList, EquipmentUpdateTemplate>
{
    public string LastEquipmentId { get; private set; } = "";

    public static EquipmentUpdateTemplate? GetParameterUpdate(string itemId, Parameter parameter) =>
        FirstFiltered(row => row.equipmentId == itemId && row.parameter == parameter);

    protected override void ItemAdded(EquipmentUpdateTemplate item) => LastEquipmentId = item.equipmentId;
    /// <summary>
    /// Otherwise the first row of a reload could inherit an old item.
    /// </summary>
    protected override void OnClear() => LastEquipmentId = "";
}
