namespace Brinewake.Lobby.Campaign.Story;

/// <summary>Shows the campaign's story dialogs. The action runs when the dialog closes, or at once if there is no dialog with that id.</summary>
public interface IStorySystem
{
    void ShowDialog(string id, Action? postDialogAction, bool playMusic);
    /// <summary>Blurs the scene behind the dialog.</summary>
    void ShowDialogOnBlur(string id, Action? postDialogAction, bool playMusic);
    bool IsDialogShown { get; }
    SceneObject DialogContainer { get; }
    /// <summary>Called after every dialog.</summary>
    Action? OnDialogClose { get; set; }
}
