/*
 * Holds the values that SettingsDialog shows and changes.
 */
namespace Brinewake.Engine.Tests.Samples;

public sealed class Settings
{
    /// <summary>
    /// Positions in the dialog's lists, not the values named there.
    /// </summary>
    public int Quality = 2, Language, FpsLimit;
    public float Music = 0.8f, Sound = 0.6f;
}
