/*
 * Keeps one text line per key: the first AddInfo for a key copies the template, later calls
 * overwrite its text, and RemoveInfo destroys the line and forgets the key. Hiding the panel only
 * deactivates the container, so lines can still be added and changed meanwhile.
 */
namespace Brinewake.Battle.Hud;

/// <summary>Debug texts for developers, each under its own key. Removes itself in players' games.</summary>
public sealed class BattleUIDebugInfoPanel : Component
{
    readonly Dictionary<string, Text> info = [];

    public required SceneObject infoContaier;
    public required Template<Text> lineTemplate;
    public required Text visibilityButtonText;

    protected override void OnCreated()
    {
        UpdateVisibilityButtonText();
        if (!Device.Current.IsForDevelopers) Object.Destroy();
    }

    public void AddInfo(string marker, string text)
    {
        if (!info.TryGetValue(marker, out var line)) info[marker] = line = lineTemplate.Copy(infoContaier);
        line.Value = "[" + marker + "] " + text;
    }

    public void RemoveInfo(string marker)
    {
        // An unknown key is ignored, so callers need not check whether a line exists.
        if (info.Remove(marker, out var line)) line.Object.Destroy();
    }

    public void ToggleVisibility()
    {
        infoContaier.Active = !infoContaier.Active;
        UpdateVisibilityButtonText();
    }

    public void UpdateVisibilityButtonText() => visibilityButtonText.Value = infoContaier.Active ? "-" : "+";
}
