/*
 * Reads and writes the system clipboard through raylib, with null read as "".
 */
using Raylib_cs;

namespace Brinewake.Desktop.Windowing;

sealed class WindowClipboard : IClipboard
{
    public string Text { get => Raylib.GetClipboardText_() ?? ""; set => Raylib.SetClipboardText(value); }
}
