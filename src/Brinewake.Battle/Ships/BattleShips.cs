namespace Brinewake.Battle.Ships;

public static class BattleShips
{
    extension(ServerDataConverter)
    {
        /// <summary>The active ship as it would enter a battle.</summary>
        public static Ship ConvertCurrentShipWithEquipment(ServerProfileData record)
        {
            var profile = ServerDataConverter.ConvertUserProfile(record);
            return new Ship(profile.GetCurrentShip()!, false, profile);
        }
    }
}
