/*
 * Keeps the button in step with the profile through Configure, which shows either the chosen
 * booster's icon and stock or, without a choice, the sum of the counts of the owned boosters.
 */
namespace Brinewake.Lobby.Boosters;

/// <summary>Shows the booster chosen for the next battle, or how many are available.</summary>
public sealed class BoostersButton : Component
{
    public required Image icon;
    public required SceneObject emptyIcon;
    public required Text amount;

    protected override void OnEnabled() => this.KeepShowing(Configure);

    void Configure()
    {
        var (chosen, owned) = (UserProfile.Instance.activeBooster, UserProfile.Instance.boosters);
        // An id that the template list does not know counts as no choice, so Get below is not
        // asked for it.
        var isEmpty = string.IsNullOrEmpty(chosen) || !BoosterTemplateList.Contains(chosen);
        (icon.Object.Active, emptyIcon.Active) = (false, isEmpty);
        if (isEmpty)
        {
            amount.Value = $"{owned.Sum(booster => booster.count)}";
            return;
        }
        if (UserProfile.Instance.GetBooster(chosen) is { } stock) amount.Value = $"{stock.count}";
        ResourcesManager.ItemsIconsFactory.GetIconAsync(BoosterTemplateList.Get(chosen), sprite =>
        {
            // The choice may have changed while the icon was loading, and a late answer must not
            // cover the new one.
            if (!this.Exists() || UserProfile.Instance.activeBooster != chosen) return;
            icon.Sprite = sprite;
            icon.Object.Active = true;
        });
    }
}
