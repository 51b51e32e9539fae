namespace Brinewake.Lobby.News;

/// <summary>Shows the patch notes. If the game is out of date, they are shown again each time, as a reminder to update.</summary>
public sealed class PatchNotesInformationProvider(InformationController informationController) : HomeInformationProvider(informationController)
{
    public override InformationType InfoType => InformationType.PatchNotes;

    public override bool HasInfoToShow() => UserProfile.Instance?.lastNewsVersionShown < GameParameters.NewsVersionAndroid
        && (GameParameters.ShowUpdateAvailablePatchNotes || DialogPatchNotes.IsCurrentVersionActual())
        && BaseShownCheck();

    public override void ShowInfo()
    {
        var version = GameParameters.NewsVersionAndroid;
        Open(Dialog.AnnouncementPatchNotes, version);
        if (DialogPatchNotes.IsCurrentVersionActual()) ServerConnection.SaveLastNewsVersion(version);
    }
}
