/*
 * Packs the .json files below a folder once and keeps the text, so later changes in the folder
 * have no effect on this instance. ProfileServer returns it for "tables_" parameters.
 */
using System.IO.Compression;

namespace Brinewake.GameServer;

/// <summary>The game's tables in the format for clients: a Base64 zip archive, created on first use.</summary>
sealed class TableArchive(string? folder)
{
    readonly Lazy<string> text = new(() => Pack(folder));
    public string Text => text.Value;

    static string Pack(string? folder)
    {
        using var packed = new MemoryStream();
        // Disposing the archive writes the zip directory, so this must end before the bytes are
        // encoded.
        using (var archive = new ZipArchive(packed, ZipArchiveMode.Create, leaveOpen: true))
            if (folder != null)
                foreach (var file in Directory.EnumerateFiles(folder, "*.json", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
                    archive.CreateEntryFromFile(file, Path.GetRelativePath(folder, file).Replace('\\', '/'), CompressionLevel.Fastest);
        // The buffer can be longer than its content, hence the explicit length.
        return Convert.ToBase64String(packed.GetBuffer(), 0, (int)packed.Length);
    }
}
