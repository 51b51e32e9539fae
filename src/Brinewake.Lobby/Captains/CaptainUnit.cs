/*
 * Shows one captain in the dialog's list with his portrait, lock, notifications and ship. Init
 * binds the template and requests the portrait, whose arrival sets IsInited and tells the handlers
 * that the dialog's wait group relies on. UpdateStatus derives the rest from the profile and must
 * run again after a change of ownership, ship or selection. The card takes no decision on a click
 * but passes itself to the action given to Init.
 */
namespace Brinewake.Lobby.Captains;

/// <summary>A captain's card. The selected card shows what a second click will do.</summary>
public sealed class CaptainUnit : Component, IAsyncInitializable, ITutorialCard
{
    const float FadeSeconds = 0.3f, HoldSeconds = 0.5f, Rise = 10;

    Action<CaptainUnit>? onClickAction;
    Action<IAsyncInitializable>? onInit;

    public required Image icon;
    public required SceneObject selector, equipMarker, removeMarker, lockPanel, newItemNotification, availabilityNotification;
    public required LocalizationKey captainName, unlockLevel;
    public required EquippedUnitInfo shipStatus;
    public required Group overweightPopup;

    public CaptainTemplate Template { get; private set; } = null!;
    public string TemplateId => Template.id;
    /// <summary>Whether its portrait has been loaded.</summary>
    public bool IsInited { get; private set; }
    /// <summary>
    /// The selector's visibility is itself the selection state, so there is no second flag to keep
    /// in step.
    /// </summary>
    public bool Selected => selector.Active;
    public bool IsOwned => Profile.IsCaptainUnlocked(Template.id);
    static ProfileData Profile => UserProfile.Instance;

    public void Init(CaptainTemplate template, Action<CaptainUnit> onClickAction)
    {
        (Template, this.onClickAction, Object.Name) = (template, onClickAction, template.id);
        // Cleared before UpdateStatus, which reads Selected for the markers.
        overweightPopup.Object.Active = selector.Active = false;
        captainName.SetTextId(template.GetLocalizationNameKey());
        UpdateStatus("");
        ResourcesManager.ItemsIconsFactory.GetIconAsync(template, sprite =>
        {
            // The card may be destroyed before its portrait arrives.
            if (!this.Exists()) return;
            icon.Sprite = sprite;
            IsInited = true;
            onInit?.Invoke(this);
        });
    }

    /// <summary>
    /// A handler added after the portrait has loaded gets no call, so IsInited has to be checked as
    /// well.
    /// </summary>
    public void AddOnInitHandler(Action<IAsyncInitializable> onInit) => this.onInit += onInit;
    public void RemoveOnInitHandler(Action<IAsyncInitializable> onInit) => this.onInit -= onInit;

    /// <param name="shipId">The ship for which the dialog was opened.</param>
    public void UpdateStatus(string shipId)
    {
        var isReached = Profile.level >= Template.levelRequired;
        // An unowned captain who requires level 10 is locked for a player at level 9 and open at
        // level 10, unless he has a special view, which keeps him locked at any level.
        var isLocked = !IsOwned && (!isReached || Template.specialView);
        // An unavailable captain stays hidden unless the player owns him or he has a special view.
        Object.Active = IsOwned || !Template.isUnavailableForUser || Template.specialView;
        // Compares medals alone; the other prices play no part in this mark.
        availabilityNotification.Active = isReached && !IsOwned && !Template.specialView && Profile.captainMedals >= Template.UnlockMedalPrice();
        (lockPanel.Active, captainName.Object.Active, icon.Grey) = (isLocked, !isLocked, isLocked ? 1 : 0);
        unlockLevel.SetTextId(Template.specialView ? "captain_locked_button_special" : "home_button_restrictions_level");
        unlockLevel.Localize($"{Template.levelRequired}");
        newItemNotification.Active = NewEntitiesService.IsTemplateNew(TemplateNotificationType.Captain, Template.id);
        var carrier = Profile.GetShipByCaptain(Template.id);
        shipStatus.Show(carrier?.template, isChecked: carrier?.id == shipId);
        // The two markers exclude each other: a selected captain on this ship can be removed, and
        // an owned one who is elsewhere or on no ship can be put here.
        removeMarker.Active = Selected && carrier?.id == shipId;
        equipMarker.Active = Selected && IsOwned && carrier?.id != shipId;
    }

    public void Select(bool value) => selector.Active = value;

    public void OnClick()
    {
        // Done before the action, because the refresh it triggers asks IsTemplateNew again and can
        // then hide the mark.
        if (newItemNotification.Active) NewEntitiesService.RemoveUnseenTemplate(Template.id, TemplateNotificationType.Captain);
        onClickAction?.Invoke(this);
    }

    public void ShowPopupOverweight()
    {
        // An earlier run would go on changing the alpha and offset and would hide the popup too
        // soon. One run takes 0.3 s to fade in, 0.5 s to hold and 0.3 s to rise and fade, 1.1 s in
        // all.
        World.Tweens.Stop(this);
        var popup = overweightPopup.Object;
        (popup.Active, popup.Rect!.Offset) = (true, Vector2.Zero);
        Tween(0, 1, FadeSeconds, alpha => overweightPopup.Alpha = alpha).Ease(Ease.OutQuad).Then(() =>
            Tween(0, 1, FadeSeconds, way => (overweightPopup.Alpha, popup.Rect.Offset) = (1 - way, new(0, Rise * way))).Delay(HoldSeconds)
                .Then(() => popup.Active = false));
    }
}
