/*
 * Drives the profile editor as a player would and checks both sides of the result: the profile the
 * client shows and the record the rules service keeps. Before each test the fixture stores a small
 * parameter table, logs in, waits for the home screen and opens the editor. The tests then type,
 * click and save, and wait for the dialog to close or to show an error before they compare.
 */
namespace Brinewake.Game.Tests.Profile;

/// <summary>The player changes his name and picture on the home screen.</summary>
public class ProfileEditTests : LoginTest
{
    static ProfileData Player => UserProfile.Instance;
    static ServerProfileData Record => ServerConnection.Instance.simulator.userData.profile;
    static DialogController Dialogs => LobbyUI.Instance.DialogController;
    ProfileEditDialog Editor => World.Root.Find<ProfileEditDialog>()!;
    /// <summary>
    /// Cuts the fixed prefix from the text id, so an id ending in "name_too_long" gives "too_long".
    /// An inactive label gives "", which the tests read as no error.
    /// </summary>
    string Error => Editor.errorMessage.Object.Active ? Editor.errorMessage.GetTextId()["dialog_profile_edit_error_name_".Length..] : "";

    [SetUp]
    public void OpenTheEditor()
    {
        // Must be written before LogIn, so that the limit of 12 is in force when the game starts;
        // "Mara the Great" has 14 characters and breaks it.
        File.WriteAllText(Path.Combine(Device.Current.SavedFolder, "tables", "GameParameters.json"),
            """[{"id": "force_disable_tutorial_and_hints", "value": "true"}, {"id": "name_max_length", "value": "12"}]""");
        LogIn();
        Until(() => LobbyUI.Instance is { ScreenChanging: false, CurrentScreen: LobbyScreen.Home }
            && World.Root.Find<LoadingCurtain>() is { IsVisible: false }, "the home screen");
        Dialogs.OpenDialog(new(Dialog.ProfileEdit, new ProfileEditDialog.Settings(showCloseButton: true)));
        Until(() => World.Root.Find<ProfileEditDialog>() is { IsOpened: true }, "the editor");
        Game.Seconds(0.5);
    }

    [Test]
    public void Name_and_picture_are_kept_by_the_game_and_the_rules()
    {
        Editor.nameInput.Value = " Mara Quill ";
        // Game.Click looks its target up by name, so the picture gets a unique one first. Index 3
        // is the picture stored as "avatar3".
        Editor.avatarsContainer.Children[3].Name = "fourth";
        Game.Click("fourth");
        Editor.OnSaveClick();
        Until(() => Dialogs.CurrentDialogName == Dialog.None, "the answer");
        Assert.That((Player.name, Player.avatarId), Is.EqualTo(("Mara Quill", "avatar3")));
        Assert.That((Record.name, Record.avatarId), Is.EqualTo(("Mara Quill", "avatar3")));
        Assert.That((World.Root.Find<TopDataPanel>()!.IsEnabled, LocalSaveManager.LoadProfileInitedFlag()), Is.EqualTo((true, true)));
    }

    [TestCase("", "empty")]
    [TestCase("Mara the Great", "too_long")]
    [TestCase("Mara!", "invalid_characters")]
    [TestCase("Mara", "")]
    public void A_bad_name_is_told_while_typing(string name, string error)
    {
        // A valid name goes in first, so that every case, even the empty one, is a change of the
        // field.
        Editor.nameInput.Value = "Quill";
        Editor.nameInput.Value = name;
        Assert.That((Error, Editor.saveButton.Interactable), Is.EqualTo((error, error == "")));
    }

    [Test]
    public void The_rules_refuse_a_name_of_spaces()
    {
        var before = Player.name;
        Editor.nameInput.Value = "   ";
        Editor.OnSaveClick();
        Until(() => Error != "", "the refusal");
        Assert.That((Error, Player.name, Record.name), Is.EqualTo(("empty", before, before)));
    }
}
