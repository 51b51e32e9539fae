namespace Brinewake.Core.Abilities;

/// <summary>A row of the abilities file. The value columns are interpreted by the ability's class.</summary>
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

    /// <summary>Returns a new ability at each call.</summary>
    public abstract IAbility Create();
}
