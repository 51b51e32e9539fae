using Brinewake.Program.Rivals;

namespace Brinewake.Program.Checks;

/// <summary>The pool of opponents: every ship can be fought, and is as strong as her row says.</summary>
sealed class RivalsCheck : IContentCheck
{
    public string Name => "rivals";

    public IEnumerable<string> Run()
    {
        using var world = TableWorld.Open();
        return [.. Rival.Read().SelectMany(Faults)];
    }

    static IEnumerable<string> Faults(Rival rival)
    {
        var place = $"sheets/Rivals.tsv(1,1): {rival.Id}";
        foreach (var fault in BuildFaults.Of(rival.Template)) yield return $"{place}: {fault}";
        if (ServerDataConverter.CreateEnemyFromMatchMakingData(rival.Id, rival.Name, rival.Avatar, rival.Packed, rival.Rating, MMGamemode.Skirmish) == null) yield return $"{place} cannot be read";
        if (rival.Weighed() != rival) yield return $"{place} has another power by now. Run rivals --weigh";
    }
}
