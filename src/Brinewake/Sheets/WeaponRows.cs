namespace Brinewake.Program.Sheets;

sealed class WeaponRows() : ItemRows("WeaponTemplateList");
