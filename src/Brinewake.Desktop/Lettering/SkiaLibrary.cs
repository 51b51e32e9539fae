using System.Reflection;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Brinewake.Desktop.Lettering;

/// <summary>
/// On Linux SkiaSharp uses fontconfig to find fonts and cannot be loaded without it. In that case another build is loaded that only knows the game's
/// own fonts.
/// </summary>
static class SkiaLibrary
{
    const string Name = "libSkiaSharp";
    [Shared("the loaded library belongs to the process")] static nint loaded;

#pragma warning disable CA2255 // The resolver must be set before the first call to SkiaSharp.
    [ModuleInitializer]
#pragma warning restore CA2255
    internal static void Watch()
    {
        if (OperatingSystem.IsLinux()) NativeLibrary.SetDllImportResolver(typeof(SKTypeface).Assembly, Find);
    }

    /// <summary>Called for every function, so the result is kept. Zero means that the runtime searches as usual.</summary>
    static nint Find(string name, Assembly assembly, DllImportSearchPath? path)
    {
        if (name != Name || loaded != 0) return name == Name ? loaded : 0;
        if (!NativeLibrary.TryLoad(name, assembly, path, out loaded))
            NativeLibrary.TryLoad(Path.Combine(AppContext.BaseDirectory, "nofontconfig", Name + ".so"), out loaded);
        return loaded;
    }
}
