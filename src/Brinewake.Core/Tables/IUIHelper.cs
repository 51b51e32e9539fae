namespace Brinewake.Core.Tables;

/// <summary>A row that the player sees: its picture and its texts.</summary>
public interface IUIHelper
{
    string GetIconName();
    /// <summary>The folder of the icon.</summary>
    string GetIconType();
    string GetLocalizationNameKey();
    string GetLocalizationDescriptionKey();
}
