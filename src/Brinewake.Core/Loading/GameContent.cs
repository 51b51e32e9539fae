using System.Reflection;

namespace Brinewake.Core.Loading;

/// <summary>The game's template files. They never change once read, so all games in a process share them.</summary>
public static class GameContent
{
    [Shared("never changes once read")] static readonly Lazy<Content> shared = new(() => Read());
    public static Content Shared => shared.Value;

    /// <param name="more">Further assemblies whose classes templates may name.</param>
    public static Content Read(params Assembly[] more)
    {
        var content = new Content(Folders.Content, [.. GameCode.Assemblies, .. more]);
        content.Know<TextKey>(TextFiles.Of(GameLanguage.English).Select(text => text.Key));
        return content;
    }
}
