/*
 * Carries, as an immutable value, whether the dialog shows its close button.
 */
namespace Brinewake.Lobby.Progression;

public sealed partial class ProfileEditDialog : AbstractDialog
{
    public readonly record struct Settings(bool showCloseButton);
}
