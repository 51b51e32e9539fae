namespace Brinewake.Program.Sheets;

sealed class CrewRows() : ItemRows("CrewTemplateList");
