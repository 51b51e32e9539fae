/*
 * Fills one entry of the booster list from its data and reports a click, with the booster's id, to
 * the callback given to Init. The icon is loaded asynchronously, so it stays hidden until its
 * sprite is set.
 */
namespace Brinewake.Lobby.Boosters;

/// <summary>One kind of booster in the player's list.</summary>
public sealed class BoosterUIElement : Component
{
    Action<string>? onClick;
    string boosterId = "";

    public required Image icon;
    public required Text count;
    public required LocalizationKey nameKey, descriptionKey;
    public required SceneObject selected;

    public void Init(BoosterData data, Action<string> onClick)
    {
        (boosterId, this.onClick) = (data.templateId, onClick);
        var template = BoosterTemplateList.Get(boosterId);
        icon.Object.Active = false;
        ResourcesManager.ItemsIconsFactory.GetIconAsync(template, sprite =>
        {
            // The entry may have been destroyed while its icon was loading, as Open in the panel
            // destroys the old entries before it creates new ones.
            if (!this.Exists()) return;
            icon.Sprite = sprite;
            icon.Object.Active = true;
        });
        count.Value = "×" + data.count;
        nameKey.SetTextId(template.GetLocalizationNameKey());
        descriptionKey.SetTextId(template.GetLocalizationDescriptionKey());
        descriptionKey.Localize(BoosterFactory.Create(template)?.GetBoosterValues() ?? []);
        selected.Active = UserProfile.Instance.activeBooster == boosterId;
    }

    public void OnClick() => onClick?.Invoke(boosterId);
}
