namespace Brinewake.Core.Tables;

/// <summary>A row that is shown to the player, with icon and texts.</summary>
public interface IUIHelper
{
    string GetIconName();
    /// <summary>Folder of the icon.</summary>
    string GetIconType();
    string GetLocalizationNameKey();
    string GetLocalizationDescriptionKey();
}
