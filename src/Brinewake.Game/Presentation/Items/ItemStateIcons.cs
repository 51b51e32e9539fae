namespace Brinewake.Presentation.Items;

/// <summary>The picture and colour of every state that can show over an item.</summary>
public sealed class ItemStateIcons : Component
{
    public enum Icon { None, Cross, Hammer, Fire, Hourglass, Knife, Reload, Target, Shield, Scream, Plus, TargetDown, Minus, Blood, Cooldown }

    public sealed class IconData
    {
        public Icon icon;
        public Sprite? sprite;
        public Colour color;
    }

    public IconData[] icons = [];

    public IconData GetIconData(Icon icon) => Array.Find(icons, data => data.icon == icon) ?? new();
}
