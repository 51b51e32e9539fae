/*
 * Opens a dialog by copying its template under the scene's Dialogs object.
 */
namespace Brinewake.Engine.Tests.Samples;

public sealed class DialogController(PortScene scene)
{
    public T Open<T>(string key) where T : Dialog => scene.World.Templates.Copy<T>(key, scene.Dialogs);
}
