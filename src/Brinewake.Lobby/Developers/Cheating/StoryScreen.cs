/*
 * Offers the dialog ids in a dropdown and plays the chosen one in the dialog system's debug mode.
 * The screen hides while the dialog runs, and the callback turns debug mode off and shows the
 * screen again.
 */
using Brinewake.Lobby.Campaign.Story;

namespace Brinewake.Lobby.Developers.Cheating;

/// <summary>Plays any story dialog, without marking it as seen.</summary>
public sealed class StoryScreen : Component
{
    DialogSystem? dialogSystem;

    public required Dropdown dialogDropdown;

    void Construct(DialogSystem? dialogSystem) => this.dialogSystem = dialogSystem;

    /// <summary>
    /// Several phrases can carry the same dialogId, so Distinct leaves one entry for each dialog.
    /// </summary>
    protected override void OnStarted() => dialogDropdown.Fill(DialogsTemplateList.Iterator.Select(phrase => phrase.dialogId).Distinct(), 0);

    public void Play()
    {
        dialogSystem!.IsDebugMode = true;
        dialogSystem.ShowDialogOnBlur(dialogDropdown.Caption.Value, () =>
        {
            dialogSystem.IsDebugMode = false;
            Object.Active = true;
        }, playMusic: true);
        Close();
    }

    public void Close() => Object.Active = false;
}
