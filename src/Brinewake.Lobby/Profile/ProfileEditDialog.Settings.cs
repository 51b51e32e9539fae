namespace Brinewake.Lobby.Profile;

public sealed partial class ProfileEditDialog : AbstractDialog
{
    public readonly record struct Settings(bool showCloseButton);
}
