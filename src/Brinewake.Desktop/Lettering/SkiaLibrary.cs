using System.Reflection;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Brinewake.Desktop.Lettering;

/// <summary>
/// On Linux the drawing library finds fonts through fontconfig, and cannot even be loaded where that is missing. Then a second build of it
/// stands in, which knows the game's own fonts only.
/// </summary>
static class SkiaLibrary
{
    const string Name = "libSkiaSharp";
    [Shared("the loaded library belongs to the process")] static nint loaded;

#pragma warning disable CA2255 // The library must be found before anybody's first drawing call.
    [ModuleInitializer]
#pragma warning restore CA2255
    internal static void Watch()
    {
        if (OperatingSystem.IsLinux()) NativeLibrary.SetDllImportResolver(typeof(SKTypeface).Assembly, Find);
    }

    /// <summary>Asked for every function that is used, so the answer is kept. Zero leaves other libraries to the usual search.</summary>
    static nint Find(string name, Assembly assembly, DllImportSearchPath? path)
    {
        if (name != Name || loaded != 0) return name == Name ? loaded : 0;
        if (!NativeLibrary.TryLoad(name, assembly, path, out loaded))
            NativeLibrary.TryLoad(Path.Combine(AppContext.BaseDirectory, "nofontconfig", Name + ".so"), out loaded);
        return loaded;
    }
}
