namespace Brinewake.Lobby.Campaign;

public static class SimulatorHelper
{
    /// <summary>The opponent of a stage, as the rules service will create him.</summary>
    public static ProfileData CreateEnemyProfile(string equipmentTemplateId) =>
        ServerDataConverter.ConvertUserProfile(ServerSimulator.CreateCampaignEnemy(equipmentTemplateId))!;
}
