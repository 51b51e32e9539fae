/*
 * Draws one faction as a button that can be plain, selected or dimmed. Init fills in the texts and
 * starts loading the art, which appears when its callback arrives. OnClick changes nothing here:
 * it hands FactionId to the owner, which answers through SetSelected and SetDimmed.
 */
namespace Brinewake.Lobby.Factions;

public sealed class SelectFactionButton : Component
{
    FactionData? factionData;
    Action<string>? clickCallback;
    float initialScale = 1;

    public required Image artImage;
    /// <summary>Darkens a faction that is not selected.</summary>
    public required SceneObject dimArtImage, borderImage;
    public required LocalizationKey factionNameLabel;
    public required Text panelDescription;
    public SceneObject[] selectionObjects = [], objectsToHide = [];
    public float selectedScale = 1.01f, unselectedScale = 1;

    public string FactionId => factionData?.id ?? "";
    public bool IsInitialized { get; private set; }

    public void OnClick() => clickCallback?.Invoke(FactionId);

    public void Init(FactionData faction, Action<string> onClick)
    {
        clickCallback = onClick;
        if (faction == factionData) return;
        // Taken at the first Init alone, because SetSelected changes the scale later; reading it
        // again could take 1.01 for the base and let the button grow.
        if (factionData == null) initialScale = Object.Scale.X;
        factionData = faction;
        Reset();
        factionNameLabel.SetTextId(faction.NameKey);
        panelDescription.Value = faction.DescribeAbilities();
        artImage.Object.Active = IsInitialized = false;
        ResourcesManager.ItemsIconsFactory.GetIconAsync("Factions/button_" + faction.icon, sprite =>
        {
            // The icon may arrive after the button was destroyed or given another faction, and
            // must then be dropped.
            if (!this.Exists() || factionData != faction) return;
            (artImage.Sprite, artImage.Object.Active, IsInitialized) = (sprite, true, true);
        });
    }

    public void Reset()
    {
        SetSelected(false);
        SetDimmed(false);
        // SetSelected(false) does not bring these back, so Reset has to.
        foreach (var part in objectsToHide) part.Active = true;
    }

    public void SetSelected(bool value)
    {
        if (value)
        {
            SetDimmed(false);
            foreach (var part in objectsToHide) part.Active = false;
        }
        foreach (var part in selectionObjects) part.Active = value;
        borderImage.Active = value;
        Object.Scale = new(initialScale * (value ? selectedScale : unselectedScale));
    }

    public void SetDimmed(bool value)
    {
        // No endless recursion: this passes false, and SetSelected calls back only for true.
        if (value) SetSelected(false);
        dimArtImage.Active = value;
    }
}
