/*
 * Holds an upgrade number and shows it as a Roman numeral. A click only reports the button through
 * onSelected; the selector does not change until other code calls Select or Deselect.
 */
namespace Brinewake.Lobby.Ships;

/// <summary>One hull upgrade of a ship.</summary>
public sealed class SelectUpgradeButton : Component
{
    public required Text text;
    public required SceneObject selector, boughtMarker;

    public event Action<SelectUpgradeButton>? onSelected;

    public int Upgrade { get; private set; }

    public void Init(int upgrade)
    {
        Upgrade = upgrade;
        text.Value = upgrade.ToRoman();
    }

    public void Select() => selector.Active = true;
    public void Deselect() => selector.Active = false;
    public void MarkAsBought(bool value) => boughtMarker.Active = value;
    public void OnClick() => onSelected?.Invoke(this);
}
