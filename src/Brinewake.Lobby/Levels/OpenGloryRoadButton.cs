/*
 * Hooks up the Button on its own object, which must have one, to open the dialog with false, the
 * argument that GloryRoad.Init takes as no level-up.
 */
namespace Brinewake.Lobby.Levels;

/// <summary>Opens the road of levels without the level-up animation.</summary>
public sealed class OpenGloryRoadButton : Component, IDestination
{
    DialogController dialogController = null!;

    public bool Exists => ResourcesManager.DialogFactory.Has(Dialog.GloryRoad);

    void Construct(DialogController dialogController) => this.dialogController = dialogController;
    protected override void OnCreated() => Object.Get<Button>()!.Clicked += () => dialogController.OpenDialog(new(Dialog.GloryRoad, false));
}
