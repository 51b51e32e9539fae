using System.Globalization;
using Raylib_cs;

namespace Brinewake.Desktop.Windowing;

/// <summary>F12 saves a screenshot in the player's own pictures folder.</summary>
static class Snapshots
{
    public static string Folder => Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.MyPictures), "Brinewake");

    /// <summary>Must be called before the end of drawing.</summary>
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
