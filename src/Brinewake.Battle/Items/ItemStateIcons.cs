/*
 * Maps the states that an item can show to the sprite and colour of their icons, in a table that
 * GetIconData searches.
 */
namespace Brinewake.Battle.Items;

/// <summary>Icon and colour of every state that can be shown above an item.</summary>
public sealed class ItemStateIcons : Component
{
    public enum Icon
    {
        [Name("")] None,
        [Name("cross")] Cross,
        [Name("hammer")] Hammer,
        [Name("fire")] Fire,
        [Name("hourglass")] Hourglass,
        [Name("knife")] Knife,
        [Name("reload")] Reload,
        [Name("target")] Target,
        [Name("shield")] Shield,
        [Name("scream")] Scream,
        [Name("plus")] Plus,
        [Name("target_down")] TargetDown,
        [Name("minus")] Minus,
        [Name("blood")] Blood,
        [Name("cooldown")] Cooldown,
    }

    public sealed class IconData
    {
        public Icon icon;
        public Sprite? sprite;
        public Colour color;
    }

    public IconData[] icons = [];

    /// <summary>
    /// Takes the first matching entry. Without one, the caller gets new data with icon None and no
    /// sprite instead of null.
    /// </summary>
    public IconData GetIconData(Icon icon) => Array.Find(icons, data => data.icon == icon) ?? new();
}
