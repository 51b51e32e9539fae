namespace Brinewake.Lobby.Campaign;

/// <summary>Plays the dialogs between the people of the campaign.</summary>
public interface IStorySystem
{
    bool IsDialogShown { get; }

    /// <summary>Goes on with the action when the dialog closes, at once when there is none with that id.</summary>
    void ShowDialogOnBlur(string id, Action postDialogAction, bool playMusic);
}
