using System.Text.Json;

namespace Brinewake.Desktop.Modelling;

/// <summary>Reads the JSON files in "content". Their authors may add comments, and some editors begin a file with a mark of its encoding.</summary>
static class JsonFile
{
    static readonly JsonDocumentOptions tolerant = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    public static JsonDocument Read(string file) => JsonDocument.Parse(File.ReadAllText(file), tolerant);
}
