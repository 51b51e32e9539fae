using System.Globalization;
using Raylib_cs;

namespace Brinewake.Desktop.Windowing;

/// <summary>F12 keeps what the window shows, in the player's own folder of pictures.</summary>
static class Snapshots
{
    public static string Folder => Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.MyPictures), "Brinewake");

    /// <summary>Before the drawing of a frame ends.</summary>
    public static void Take(string? file = null)
    {
        file ??= Path.Combine(Folder, TimeProvider.System.GetLocalNow().ToString("yyyy-MM-dd HH-mm-ss", CultureInfo.InvariantCulture) + ".png");
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        Rlgl.DrawRenderBatchActive();
        var shot = Raylib.LoadImageFromScreen();
        Raylib.ExportImage(shot, file);
        Raylib.UnloadImage(shot);
    }
}
