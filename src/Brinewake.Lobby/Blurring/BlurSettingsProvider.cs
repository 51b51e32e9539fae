/*
 * Maps a blur's purpose to the shade settings that BlurService applies to its picture; a value
 * outside the three named ones throws an exception.
 */
namespace Brinewake.Lobby.Blurring;

public sealed class BlurSettingsProvider : Component
{
    public BlurTranslucentSettings defaultSettings = new(), dialogSettings = new(), battleSettings = new();

    public BlurTranslucentSettings Get(BlurSettings settings) => settings switch
    {
        BlurSettings.Default => defaultSettings,
        BlurSettings.Dialogs => dialogSettings,
        BlurSettings.Battle => battleSettings,
        _ => throw new NotImplementedException($"{settings}"),
    };
}
