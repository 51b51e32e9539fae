namespace Brinewake.Core.Helpers;

public static partial class Utils
{
    /// <summary>The first T on a root object of the scene.</summary>
    public static T? GetSceneComponent<T>(SceneObject scene) where T : class
    {
        foreach (var root in scene.Children)
            if (root.Get<T>() is { } found) return found;
        return null;
    }
}
