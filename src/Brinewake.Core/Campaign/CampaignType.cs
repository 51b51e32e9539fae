/*
 * Kinds of campaign stage, with a text form for each in Name.
 */
namespace Brinewake.Core.Campaign;

public enum CampaignType
{
    [Name("enemy")] Enemy,
    [Name("miniboss")] MiniBoss,
    [Name("boss")] Boss,
    [Name("superboss")] SuperBoss,
}
