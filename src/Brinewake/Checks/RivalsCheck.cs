/*
 * Judges the stored opponents and the decks of the last league with BuildFaults and the server's
 * own converter. Run goes in stages: faulty tables end it without a fault, faulty opponents end it
 * before fleets are formed, and only then come fleets and decks. Complaints gather in the book of
 * the checked tables, whose faults Run returns.
 */
using Brinewake.Desktop.Drawing;
using Brinewake.GameServer.Storage;
using Brinewake.Program.Checks.Tables;
using Brinewake.Program.Rivals;
using Brinewake.Program.Sheets;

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
        // With wrong tables, no opponent could be judged.
        if (TablesCheck.FaultsOf(new()).Count > 0) return [];
        using var tables = CheckedTables.Of(new());
        var pool = Rival.Read().ToArray();
        var pictures = new PictureNames();
        foreach (var rival in pool)
            try
            {
                // Faults is an iterator, so its code runs inside this loop and what it throws is
                // caught below. One opponent that cannot be judged thus becomes a complaint, and
                // the others are still judged.
                foreach (var fault in Faults(rival)) tables.Complain(Rival.Sheet, rival.Id, fault);
                if (!pictures.IsMeant("avatars/" + rival.Avatar)) tables.Complain(Rival.Sheet, rival.Id, $"'{rival.Avatar}' is no avatar");
            }
            catch (Exception fault) { tables.Complain(Rival.Sheet, rival.Id, Explanation.Of(fault)); }
        if (tables.Book.Faults.Count > 0) return tables.Book.Faults;
        var fleets = Fleet.Of(pool).ToArray();
        if (fleets.Length == 0) tables.Complain(Rival.Sheet, "", "nobody leads a fleet. Run rivals --fleets");
        foreach (var fleet in fleets.Where(fleet => !IsReadable(fleet, MMGamemode.Armada))) tables.Complain(Rival.Sheet, "", $"{fleet.Id} cannot be read");
        foreach (var deck in LastLeagueDeckList.Iterator)
            foreach (var fault in Faults(deck)) tables.ComplainAt("LastLeagueDeckList", deck.id, "parts", fault);
        return tables.Book.Faults;
    }

    static IEnumerable<string> Faults(Rival rival)
    {
        if (!ShipTemplateList.Contains(rival.Ship))
        {
            // The later tests need the ship's row, so an unknown ship gets this one fault.
            yield return new Names("ship", ShipTemplateList.Iterator).Miss(rival.Ship);
            yield break;
        }
        foreach (var fault in BuildFaults.Of(rival.Template)) yield return fault;
        if (!IsReadable(rival.Build, MMGamemode.Skirmish)) yield return "this ship cannot be read";
        if (rival.Weighed() != rival) yield return "the ship has another power by now. Run rivals --weigh";
    }

    /// <summary>
    /// Tries the deck on each ship that players can have, once without hull upgrades and once with
    /// all of them. For a ship with three levels the hulls are [] and [1, 2, 3]. The captain is the
    /// first one who is not temporary.
    /// </summary>
    static IEnumerable<string> Faults(LastLeagueDeck deck) =>
        from ship in ShipTemplateList.Iterator
        where !ship.isUnavailableForUser
        from hulls in new[] { Array.Empty<int>(), [.. Enumerable.Range(1, ship.MaxUpgradeLevel)] }
        from fault in BuildFaults.Of(deck.On(ship, hulls, CaptainTemplateList.Iterator.First(captain => !captain.IsTemporary).id))
        select $"on {ship.id}: {fault}";

    /// <summary>
    /// The converter answers null for a build that it cannot read.
    /// </summary>
    static bool IsReadable(Build build, MMGamemode mode) =>
        ServerDataConverter.CreateEnemyFromMatchMakingData(build.Id, build.Name, "", build.Packed, build.Rating, mode) != null;
}
