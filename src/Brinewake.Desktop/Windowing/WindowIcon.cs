/*
 * Decodes one bitmap per listed size from the game's icon file and hands them to raylib together,
 * so that the system can choose among them.
 */
using Raylib_cs;
using SkiaSharp;
using Image = Raylib_cs.Image;

namespace Brinewake.Desktop.Windowing;

/// <summary>Sets the icon of the window and the taskbar.</summary>
static unsafe class WindowIcon
{
    static readonly int[] sizes = [16, 24, 32, 48, 64, 256];

    public static void Show()
    {
        using var file = SKCodec.Create(File.OpenRead(Path.Combine(Folders.Content, "brinewake.ico")));
        // The images below only point into these bitmaps, which must therefore live until raylib
        // has taken the icons.
        var pictures = new SKBitmap[sizes.Length];
        var images = stackalloc Image[sizes.Length];
        for (var i = 0; i < sizes.Length; i++)
        {
            var picture = pictures[i] = new(sizes[i], sizes[i], SKColorType.Rgba8888, SKAlphaType.Unpremul);
            // The size in Info selects the picture within the file: 48 asks for the one of 48 by
            // 48 pixels.
            file.GetPixels(picture.Info, picture.GetPixels());
            images[i] = new()
            {
                Data = (void*)picture.GetPixels(),
                Width = picture.Width,
                Height = picture.Height,
                Mipmaps = 1,
                Format = PixelFormat.UncompressedR8G8B8A8,
            };
        }
        Raylib.SetWindowIcons(images, sizes.Length);
        Array.ForEach(pictures, picture => picture.Dispose());
    }
}
