/*
 * Restarts the campaign at the position of the first enemy, replacing whatever progress the record
 * held.
 */
namespace Brinewake.Core.Server.Migrations;

sealed class Migration_8_9(MigrationData data) : AbstractProfileMigration(8, data)
{
    public override void Apply(ServerProfileData profile, string stored)
    {
        var (map, region) = CampaignTemplateList.GetFirstEnemyIndex();
        profile.campaignData = new ServerCampaignData { map = map, region = region };
    }
}
