namespace Brinewake.Core.Developers;

/// <summary>Only loaded by the developers' battle table, never by the game.</summary>
public sealed class BattleTemplateList : AbstractTemplateList<BattleTemplateList, BattleTemplate>
{
    public override string GetFileName() => "Editor/BattlesTemplateList";

    public static void Read()
    {
        var table = new BattleTemplateList();
        table.MakeCurrent();
        using var file = Utils.OpenDataFile(table.GetFileName());
        table.Load(file);
    }
}
