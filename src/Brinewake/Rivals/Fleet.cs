using Brinewake.GameServer.Storage;

namespace Brinewake.Program.Rivals;

/// <summary>Fleets of captains from the pool: the opponents in the armada after the predefined ones.</summary>
static class Fleet
{
    const int Ships = 5, ItemsPart = 3, WidestGap = 40, Neighbours = 4;

    /// <summary>
    /// The fleets have ratings so close together that every player finds some. Gaps are filled with copies of neighbouring fleets under other
    /// captains.
    /// </summary>
    public static IEnumerable<Build> Of(Rival[] pool)
    {
        var fleets = BehindEach(pool).Where(fleet => fleet.Rating > 0).OrderBy(fleet => fleet.Rating).ToArray();
        if (fleets.Length < Neighbours) yield break;
        for (var (rating, next, highest) = (0, 0, pool.Max(rival => rival.Rating)); rating <= highest; rating += WidestGap)
        {
            var first = next;
            while (next < fleets.Length && fleets[next].Rating < rating + WidestGap) yield return fleets[next++];
            if (next > first) continue;
            var again = fleets[Math.Clamp(next - Neighbours / 2, 0, fleets.Length - Neighbours) + rating / WidestGap % Neighbours];
            var captain = fleets[rating % fleets.Length];
            yield return again with { Id = $"{again.Id}_{rating}", Rating = rating, Name = captain.Name, Info = captain.Info };
        }
    }

    /// <summary>One fleet for each captain. With his rating the other ships become newer one by one, so that the strength grows steadily.</summary>
    public static IEnumerable<Build> BehindEach(Rival[] pool)
    {
        var kinds = pool.GroupBy(rival => rival.Ship).OrderBy(kind => kind.Min(rival => rival.Rating))
            .Select(kind => kind.OrderByDescending(rival => rival.Rating).ToArray()).ToArray();
        for (var kind = 0; kind < kinds.Length; kind++)
            foreach (var (flagship, place) in kinds[kind].Reverse().Select((rival, place) => (rival, place)))
                yield return Join([.. Enumerable.Range(1, Ships).Where(back => back != 1 + place / Style.All.Length).Take(Ships - 1).Reverse()
                    .Select(back => kinds[Math.Max(0, kind - back)][(place + back) % Style.All.Length]), flagship]);
    }

    static Build Join(Rival[] ships)
    {
        var (flagship, parts) = (ships[^1], Array.ConvertAll(ships, ship => (ship with { ItemLevel = ships[^1].ItemLevel }).Packed.Split('|')));
        return flagship.Build with
        {
            Id = "fleet_" + flagship.Id,
            Mode = Utils.WriteEnum(MMGamemode.Armada),
            Packed = string.Join('|', parts[0].Select((_, part) => part == ItemsPart
                ? string.Join(',', parts.SelectMany(ship => ship[part].Split(',')).Distinct()) : string.Join('&', parts.Select(ship => ship[part])))),
            Power = ships.Sum(ship => ship.Power),
            Rating = flagship.Fleet,
        };
    }
}
