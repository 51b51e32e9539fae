namespace Brinewake.Lobby.Shop.Offers;

public sealed class OfferAbilityPanel : Component
{
    public required Image abilityImage;
    public required Text abilityName, abilityHintDescription;

    /// <param name="abilities">The panel has the name and picture of the first one.</param>
    public void Setup(params IAbility[] abilities)
    {
        abilityName.Show(abilities[0].GetNameLocalizationKey());
        abilityHintDescription.Value = ShipAbilities.Describe(abilities);
        AbilityPicture.Show(abilities[0], abilityImage);
    }
}
