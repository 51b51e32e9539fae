/*
 * Shows a stage's number, counted from one: wayPoint 0 reads 1.
 */
namespace Brinewake.Lobby.Campaign.Map;

public sealed class CampaignEnemyButton : CampaignAbstractButton
{
    public required Text number;

    protected override void Configure(CampaignTemplate template) => number.Value = $"{template.wayPoint + 1}";
}
