/*
 * Starts the compiled game through dotnet as a separate process and redirects both output streams,
 * so that the caller can read them.
 */
using System.Diagnostics;

namespace Brinewake.Game.Tests;

/// <summary>The real program, as the build has made it.</summary>
static class BuiltProgram
{
    /// <summary>
    /// Reuses the end of the test's own path from "bin" on, so the program comes from the same
    /// configuration and framework folder.
    /// </summary>
    static string File =>
        Path.Combine(Folders.Repository!, "src", "Brinewake",
            AppContext.BaseDirectory[AppContext.BaseDirectory.LastIndexOf("bin", StringComparison.Ordinal)..], "Brinewake.dll");

    public static Process Start(params string[] arguments) =>
        Process.Start(new ProcessStartInfo("dotnet", [File, .. arguments]) { RedirectStandardOutput = true, RedirectStandardError = true })!;
}
