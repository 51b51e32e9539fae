/*
 * Shows one profile in a row and passes it to a callback when the row is clicked. The owner fills
 * the row with SetData and SetCallback and switches SelectionObject itself, since a row does not
 * know which of its siblings is chosen.
 */
namespace Brinewake.Lobby.Login;

/// <summary>One of the profiles to choose from.</summary>
public sealed class RebindAccountButton : Component
{
    Action<ServerProfileForSelect?>? selectionCallback;

    public required Button selectButton;
    public required SceneObject selectionObject;
    public required Image avatarImage;
    public required Text nameLabel, softCashLabel, hardCashLabel, ratingLabel;
    public required LocalizationKey level;

    public ServerProfileForSelect? Profile { get; private set; }
    public SceneObject SelectionObject => selectionObject;

    protected override void OnCreated() => selectButton.Clicked += OnSelectClick;

    void OnSelectClick() => selectionCallback?.Invoke(Profile);
    public void SetCallback(Action<ServerProfileForSelect?> callback) => selectionCallback = callback;

    public void SetData(ServerProfileForSelect profile)
    {
        // Stored before the check below, so that a profile without data can still be selected and
        // reported.
        Profile = profile;
        if (profile.data is not { } data) return;
        avatarImage.Sprite = ProfileAvatarSettings.GetAvatar(data.avatarId);
        nameLabel.Value = data.name ?? "";
        level.Localize($"{data.level}");
        softCashLabel.Value = $"{data.softCash}";
        hardCashLabel.Value = $"{data.hardCash}";
        ratingLabel.Value = $"{data.skirmishRating}";
    }
}
