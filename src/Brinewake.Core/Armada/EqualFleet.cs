namespace Brinewake.Core.Armada;

/// <summary>
/// An opponent for veterans, whose fleets are too strong and too different for the captains of the pool. He sails the player's own ships with the same
/// decks in another order, so that no fighting style has an advantage.
/// </summary>
public static class EqualFleet
{
    const int FirstLevel = 36, MostShips = 8;
    /// <summary>In upgrade levels. The less a result was expected, the more it changes the handicap.</summary>
    const float MostChange = 0.6f, LowestHandicap = -2, HighestHandicap = 9;

    public static bool IsMetBy(ProfileData player) => player.level >= FirstLevel && ShipsOf(player).Count >= GameParameters.armadaMinimumShips;

    /// <summary>The handicap against the next fleet of the same kind, so that every player wins as often as he should in the long run.</summary>
    /// <param name="place">Which of the three waiting fleets it was, from the weakest to the strongest.</param>
    public static float HandicapAfter(float handicap, int place, bool isWon) =>
        Math.Clamp(handicap + MostChange * (ChanceAgainst(place) - (isWon ? 1 : 0)), LowestHandicap, HighestHandicap);

    /// <param name="captain">Keeps his name and rating, but gets other ships.</param>
    /// <param name="handicap">
    /// How many upgrade levels his items lack on average. A fleet that must be stronger than the player's has another small ship for each level below zero.
    /// </param>
    /// <returns>Null if the player's ships cannot be copied.</returns>
    public static ProfileData? Under(ProfileData captain, ProfileData player, float handicap)
    {
        var ships = ShipsOf(player);
        var weakest = ships.MinBy(ship => player.CalcBuildPowerForMM(ship, MMGamemode.Armada))!;
        for (; handicap < 0 && ships.Count < MostShips; handicap++) ships.Add(weakest);
        var fleet = ServerDataConverter.CreateEnemyFromMatchMakingData(captain.internalSkirmishId, captain.name, captain.avatarId,
            MMBuildsPacker.Pack(player, ships.OrderBy(_ => Utils.RandomFloat())), captain.armada.rating, MMGamemode.Armada);
        foreach (var item in fleet?.itemUpgrades.Values.ToArray() ?? [])
            // Up or down at random, so that half levels matter.
            for (var levels = (int)(handicap + Utils.RandomFloat()); levels > 0 && item.level > 1; levels--) item.abilities.Remove(item.level--);
        return fleet;
    }

    /// <summary>How often the player should win.</summary>
    static float ChanceAgainst(int place) => place switch { 0 => 0.75f, 1 => 0.5f, _ => 0.33f };

    static List<string> ShipsOf(ProfileData player) => [.. ArmadaUtils.QueueOf(player).Where(ship => player.GetShip(ship)!.HasCrew())];
}
