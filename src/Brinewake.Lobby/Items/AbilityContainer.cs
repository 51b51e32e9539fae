namespace Brinewake.Lobby.Items;

/// <summary>One of the two large cards in the choice of an ability.</summary>
public sealed class AbilityContainer : Component
{
    public required Image icon;
    public required Text title, description;

    public void Show(IAbility ability)
    {
        title.Show(ability.GetNameLocalizationKey());
        description.Show(ability.GetDescriptionLocalizationKey(), ability.GetValuesForLocalization());
        AbilityPicture.Show(ability, icon);
    }
}
