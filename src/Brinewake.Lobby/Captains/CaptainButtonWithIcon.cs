/*
 * Keeps a button's portrait and name in step with the captain of the ship given to Init, by
 * repeating the lookup on every CaptainChanged event.
 */
namespace Brinewake.Lobby.Captains;

/// <summary>Shows the ship's captain.</summary>
public sealed class CaptainButtonWithIcon : CaptainBaseButton
{
    string shownId = "";

    public required Image icon;
    public Sprite defaultSprite = new("icon/account-plus");
    public LocalizationKey? name;

    protected override void OnAwake() => this.Listen(LobbyEvents.CaptainChanged, UpdateCaptain);

    public void Init(Ship linkedShip)
    {
        LinkedShip = linkedShip;
        UpdateCaptain();
    }

    void UpdateCaptain()
    {
        // An unknown id and a temporary captain both count as no captain.
        var captain = CaptainTemplateList.TryGetValue(LinkedShip?.Data.captain ?? "", out var found) && !found.IsTemporary ? found : null;
        shownId = captain?.id ?? "";
        name?.SetTextId(captain?.GetLocalizationNameKey() ?? "captain_name_no_captain");
        // The portrait arrives later. If the captain has changed by then, shownId differs and the
        // late sprite is dropped.
        if (captain == null) icon.Sprite = defaultSprite;
        else
            ResourcesManager.ItemsIconsFactory.GetIconAsync(captain, sprite => { if (this.Exists() && shownId == captain.id) icon.Sprite = sprite; });
    }
}
