namespace Brinewake.Lobby.Items;

/// <summary>One of the two abilities of a level. Clicking it shows a description and offers to switch to it.</summary>
public sealed class AbilityButton : Component
{
    public required Image icon;
    public required Text title, value;
    public required SceneObject selector, lockMark, info;
    public required Text description;
    public required ButtonWithPrice rerollButton;

    /// <param name="isOpen">Whether the player has still to choose.</param>
    public void Show(IAbility ability, int level, bool isReached, bool isChosen, bool isOpen)
    {
        title.Show(ability.GetNameLocalizationKey());
        description.Show(ability.GetDescriptionLocalizationKey(), ability.GetValuesForLocalization());
        if (isReached) value.Value = description.Value;
        else value.Show("item_ability_at_level", level);
        (selector.Active, lockMark.Active, icon.Object.Active, info.Active) = (isChosen, !isReached, isReached, false);
        Rect.Paint = isChosen ? "choice.on" : isOpen ? "choice" : "panel.well";
        AbilityPicture.Show(ability, icon);
    }

    /// <param name="reroll">Null if the ability cannot be changed.</param>
    public void Offer(int price, Action? reroll)
    {
        rerollButton.Object.Active = reroll != null;
        rerollButton.Init(reroll, "", "item_ability_reroll");
        rerollButton.ResetData();
        rerollButton.AddCurrency(RewardItemType.Hard, price);
    }
}
