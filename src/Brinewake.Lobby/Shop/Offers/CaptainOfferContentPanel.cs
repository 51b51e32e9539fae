/*
 * Presents an offer's captain with name, stats, abilities and picture, and the other rewards as
 * ordinary cards. InitReward of the base class calls PutRewardsIntoContainer, which sends a
 * captain to Setup instead of making a card for him. Init must have run before, since the picture
 * comes from Settings.
 */
namespace Brinewake.Lobby.Shop.Offers;

public sealed class CaptainOfferContentPanel : DefaultOfferContentPanel
{
    public required LocalizationKey captainName, captainDescription;
    public required Text health, attack, reload;
    public required Image captainIcon;
    public required SceneObject abilitiesContainer;
    public required Template<OfferAbilityPanel> abilityPanel;

    protected override void PutRewardsIntoContainer(List<RewardItemData> summary)
    {
        foreach (var item in summary)
            if (item.GetItemType == RewardItemType.Captain) Setup(CaptainTemplateList.Get(item.GetItemID));
            else PutRewardIntoContainer(item);
    }

    void Setup(CaptainTemplate template)
    {
        captainName.SetTextId(template.GetLocalizationNameKey());
        captainDescription.SetTextId(template.GetLocalizationDescriptionKey());
        // The captain's stats are those of his crew template, so an item is created from it just
        // to read the formatted values.
        var fighter = ItemFactory.CreateItem(ProfileData.GetEquipment(template.crewTemplateId), null);
        health.Value = fighter.GetFormattedParameterValue(Parameter.Health, true);
        attack.Value = fighter.GetFormattedParameterValue(Parameter.Damage, true);
        reload.Value = fighter.GetFormattedParameterValue(Parameter.RangeAttackReload, true);
        // Clears the abilities of an earlier call, which would otherwise stay beside the new ones.
        abilitiesContainer.DestroyChildren();
        // An ability id may belong to either of two lists. The captain list is asked first, and
        // ids missing there are looked up among the crew abilities.
        foreach (var (ability, _) in CaptainUpgradeTemplateList.GetAbilitiesInfo(template.id))
            abilityPanel.Copy(abilitiesContainer).Setup(CaptainAbilityTemplateList.Contains(ability)
                ? CaptainAbilityTemplateList.Get(ability).Create() : CrewAbilityTemplateList.Get(ability).Create());
        UtilsUI.Load(captainIcon, Settings.characterImage);
    }
}
