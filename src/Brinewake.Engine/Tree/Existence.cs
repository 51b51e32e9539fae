using System.Diagnostics.CodeAnalysis;

namespace Brinewake.Engine.Tree;

public static class Existence
{
    /// <summary>False for null and for what has been destroyed. Check it after every wait and in every late callback.</summary>
    public static bool Exists([NotNullWhen(true)] this Component? component) => component is { Gone: false, Object.Destroyed: false };
    public static bool Exists([NotNullWhen(true)] this SceneObject? thing) => thing is { Destroyed: false };
}
