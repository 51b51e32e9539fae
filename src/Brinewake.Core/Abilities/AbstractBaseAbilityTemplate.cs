namespace Brinewake.Core.Abilities;

/// <summary>A row of the file of abilities. What the value texts hold is known to the class of the ability.</summary>
public abstract class AbstractBaseAbilityTemplate : AbstractTemplate
{
    [Needed("value1")] public string value1 = "";
    [Needed("value1_levelup")] public string value1LevelUp = "";
    [Needed("value2")] public string value2 = "";
    [Needed("value2_levelup")] public string value2LevelUp = "";
    [Column("filter")] public string[] filter = [];
    [Column("tags")] public string[] tags = [];
    [Needed("name")] public string name = "";
    [Needed("description")] public string description = "";
    [Needed("icon")] public string icon = "";
    [Needed("text_color")] public string textColor = "";
    [Needed("is_available_for_ui_show")] public bool isAvailableForUiShow;

    /// <summary>A new ability at each call.</summary>
    public abstract IAbility Create();
    /// <summary>Whether the game has the ability that this row is about.</summary>
    public abstract bool HasClass { get; }
}
