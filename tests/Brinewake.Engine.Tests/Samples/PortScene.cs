/*
 * Registers the port scene and its dialog controller as services, then opens the settings dialog
 * through the controller that Construct hands back.
 */
namespace Brinewake.Engine.Tests.Samples;

public sealed class PortScene : Component, IInstaller
{
    public required Camera Camera;
    public required ShipObject Ship;
    public required SceneObject Dialogs;
    DialogController dialogs = null!;

    public void Install(Services services) => services.Add(this).Add<DialogController>();
    void Construct(DialogController dialogs) => this.dialogs = dialogs;
    public void OnSettingsClick() => dialogs.Open<SettingsDialog>("settings/dialog");
}
