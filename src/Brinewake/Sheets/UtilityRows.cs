/*
 * Makes the rows of UtilityEquipmentTemplateList just as ItemRows does.
 */
namespace Brinewake.Program.Sheets;

sealed class UtilityRows() : ItemRows("UtilityEquipmentTemplateList");
