namespace Brinewake.Lobby.Shop.Offers;

public sealed class OfferAbilityPanel : Component
{
    public required Image abilityImage;
    public required Text abilityName, abilityHintDescription;

    public void Setup(IAbility ability)
    {
        abilityName.Show(ability.GetNameLocalizationKey());
        abilityHintDescription.Show(ability.GetDescriptionLocalizationKey(), ability.GetValuesForLocalization());
        AbilityPicture.Show(ability, abilityImage);
    }
}
