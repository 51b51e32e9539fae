/*
 * Finds the template by id; an unknown id or a row of another class gives null.
 */
namespace Brinewake.Core.Utility;

public abstract class UtilityData<T> : EquipmentData<T> where T : UtilityEquipmentTemplate
{
    protected override T? FindTemplate() => UtilityEquipmentTemplateList.TryGetTemplateOfType<T>(templateId, out var found) ? found : null;
}
