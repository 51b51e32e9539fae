namespace Brinewake.Lobby.News;

/// <summary>Tells what is new in the game. An old game tells it at every occasion, since it has yet to get it.</summary>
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
