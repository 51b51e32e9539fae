/*
 * Puts the template's localized description where the base class leaves the value empty.
 */
namespace Brinewake.Lobby.Rewards.Cards;

public class TemplateSimpleRewardCardWithDescription : TemplateSimpleRewardCard
{
    protected override void UpdateTexts()
    {
        base.UpdateTexts();
        SetValue(Localization.Instance.Get(Shown.GetLocalizationDescriptionKey()));
    }
}
