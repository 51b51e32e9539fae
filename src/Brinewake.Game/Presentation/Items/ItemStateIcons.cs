namespace Brinewake.Presentation.Items;

/// <summary>The picture and colour of every state that can show over an item.</summary>
public sealed class ItemStateIcons : Component
{
    public enum Icon { None, Cross, Hammer, Fire, Hourglass, Knife, Reload, Target, Shield, Scream, Plus, TargetDown, Minus, Blood, Cooldown }

    public readonly record struct IconData(Icon icon, Sprite sprite, Colour color);
}
