using Brinewake.GameServer.Storage;
using Brinewake.Program.Rivals;

namespace Brinewake.Program.Checks;

/// <summary>
/// The pool of opponents: every ship is fit for battle and as strong as its row says, and the armada has fleets. The decks of the last league fit on
/// every ship.
/// </summary>
sealed class RivalsCheck : IContentCheck
{
    public string Name => "rivals";

    public IEnumerable<string> Run()
    {
        using var world = TableWorld.Open();
        var pool = Rival.Read().ToArray();
        var fleets = Fleet.Of(pool).ToArray();
        if (fleets.Length == 0) return ["sheets/Rivals.tsv(1,1): nobody leads a fleet. Run rivals --fleets"];
        return [.. pool.SelectMany(Faults), .. LastLeagueDeckList.Iterator.SelectMany(Faults),
            .. fleets.Where(fleet => !IsReadable(fleet, MMGamemode.Armada))
            .Select(fleet => $"sheets/Rivals.tsv(1,1): {fleet.Id} cannot be read")];
    }

    static IEnumerable<string> Faults(Rival rival)
    {
        var place = $"sheets/Rivals.tsv(1,1): {rival.Id}";
        foreach (var fault in BuildFaults.Of(rival.Template)) yield return $"{place}: {fault}";
        if (!IsReadable(rival.Build, MMGamemode.Skirmish)) yield return $"{place} cannot be read";
        if (rival.Weighed() != rival) yield return $"{place} has another power by now. Run rivals --weigh";
    }

    static IEnumerable<string> Faults(LastLeagueDeck deck) =>
        from ship in ShipTemplateList.Iterator
        where !ship.isUnavailableForUser
        from hulls in new[] { Array.Empty<int>(), [.. Enumerable.Range(1, ship.MaxUpgradeLevel)] }
        from fault in BuildFaults.Of(deck.On(ship, hulls, CaptainTemplateList.Iterator.First(captain => !captain.IsTemporary).id))
        select $"sheets/LastLeagueDeckList.tsv(1,1): {deck.id} on {ship.id}: {fault}";

    static bool IsReadable(Build build, MMGamemode mode) =>
        ServerDataConverter.CreateEnemyFromMatchMakingData(build.Id, build.Name, "", build.Packed, build.Rating, mode) != null;
}
