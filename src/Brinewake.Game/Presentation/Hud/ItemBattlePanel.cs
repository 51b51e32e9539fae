namespace Brinewake.Presentation.Hud;

/// <summary>The bars and signs that follow one item over the deck.</summary>
public sealed class ItemBattlePanel : Component
{
    public void AddStateIcon(ItemStateIcons.Icon icon) { }
    public void RemoveStateIcon(ItemStateIcons.Icon icon) { }
    public void RemoveAllStateIcons() { }
    public void ShowMissIndicator() { }
    public void ShowEvadeIndicator() { }
    public void ShowCritIndicator() { }
}
