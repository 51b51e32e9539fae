namespace Brinewake.Lobby.Campaign.Story;

/// <summary>
/// Plays the dialogs between the people of the campaign. Without one with that id it goes on with the action at once, else when the dialog closes.
/// </summary>
public interface IStorySystem
{
    void ShowDialog(string id, Action? postDialogAction, bool playMusic);
    /// <summary>The scene behind it is blurred.</summary>
    void ShowDialogOnBlur(string id, Action? postDialogAction, bool playMusic);
    bool IsDialogShown { get; }
    SceneObject DialogContainer { get; }
    /// <summary>Runs after every dialog.</summary>
    Action? OnDialogClose { get; set; }
}
