/*
 * Carries the argument by which Init allows or forbids closing.
 */
namespace Brinewake.Lobby.Profile;

public sealed partial class ProfileEditDialog : WindowDialog
{
    public readonly record struct Settings(bool showCloseButton);
}
