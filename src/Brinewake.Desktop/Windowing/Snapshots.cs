using System.Globalization;
using Raylib_cs;
using SkiaSharp;

namespace Brinewake.Desktop.Windowing;

/// <summary>F12 saves a screenshot in the player's own pictures folder.</summary>
static class Snapshots
{
    public static string Folder =>
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.MyPictures, Environment.SpecialFolderOption.DoNotVerify), "Brinewake");

    /// <summary>Saves a screenshot in the player's folder of pictures. If that fails, only a warning is logged.</summary>
    public static void Keep(Log log)
    {
        var name = TimeProvider.System.GetLocalNow().ToString("yyyy-MM-dd HH-mm-ss", CultureInfo.InvariantCulture) + ".png";
        try { Take(Path.Combine(Folder, name)); }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException) { log.Warn($"No picture is kept: {fault.Message}"); }
    }

    /// <summary>
    /// Must be called before the end of drawing. raylib's own function would use a wrong size on scaled screens, and on Windows it cannot write to
    /// paths with non-ASCII letters.
    /// </summary>
    public static unsafe void Take(string file)
    {
        Rlgl.DrawRenderBatchActive();
        var (width, height) = (Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        var pixels = Rlgl.ReadScreenPixels(width, height);
        using var seen = new SKPixmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque), (nint)pixels);
        // Not encoded directly into the file: on a full disk, an exception in Skia's callback would end the game.
        using var png = seen.Encode(SKPngEncoderOptions.Default) ?? throw new IOException("The window has no picture.");
        Raylib.MemFree(pixels);
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        File.WriteAllBytes(file, png.ToArray());
    }
}
