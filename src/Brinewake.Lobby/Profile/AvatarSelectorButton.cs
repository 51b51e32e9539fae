/*
 * Shows one avatar as a clickable picture with a selection mark; a click hands the button itself
 * to the callback given to Setup, and the owner decides which button is marked through Select.
 */
namespace Brinewake.Lobby.Profile;

public sealed class AvatarSelectorButton : Component
{
    Action<AvatarSelectorButton>? onSelect;

    public required Image icon;
    public required SceneObject selector;

    public AvatarSettings settings { get; private set; } = null!;

    protected override void OnCreated() => Object.Get<Button>()!.Clicked += () => onSelect?.Invoke(this);

    public void Setup(AvatarSettings settings, Action<AvatarSelectorButton> onSelect)
    {
        (this.settings, this.onSelect) = (settings, onSelect);
        icon.Sprite = settings.sprite;
        Select(false);
    }

    public void Select(bool value) => selector.Active = value;
}
