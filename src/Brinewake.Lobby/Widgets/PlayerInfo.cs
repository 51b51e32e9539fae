namespace Brinewake.Lobby.Widgets;

/// <summary>One of the two players, shown before and after a battle.</summary>
public sealed class PlayerInfo : Component
{
    public required Text nameText, ratingText;
    public required SceneObject ratingPanel;
    public required Image avatar;
    public SceneObject? defeatMark, winImage;
    public DebriefingAnimation? defeatMarkAnimation;
    /// <summary>The frame of the portrait, which changes for the winner and the loser.</summary>
    public Rect? frame;
    public Colour winColour = new(0, 255, 26);

    string? unbeaten;

    public bool AvatarIsLoaded { get; private set; }

    public void SetupText(string nameValue, string ratingValue)
    {
        (nameText.Value, ratingText.Value) = (nameValue, ratingValue);
        ratingPanel.Active = ratingValue.Length > 0 && UserProfile.IsPredefinedEnemiesCompleted();
    }

    public void SetupAvatar(Sprite? avatarIcon, bool needZoomAvatar)
    {
        if (avatarIcon == null) return;
        avatar.Sprite = avatarIcon;
        if (needZoomAvatar) ProfileAvatarSettings.FixAvatarSizeForCampaign(avatar.Rect);
        AvatarIsLoaded = true;
    }

    public void SetDefeat(bool value)
    {
        if (defeatMark != null) defeatMark.Active = value;
        if (frame == null) return;
        // Between the battles of a sequence, the same panel also shows the next opponent.
        unbeaten ??= frame.Paint;
        frame.Paint = value ? "avatar.beaten" : unbeaten;
        avatar.Grey = value ? 1 : 0;
    }

    public void ActivateDefeatMark() => SetDefeat(true);

    public void ActivateWin()
    {
        if (winImage != null) winImage.Active = true;
        nameText.Colour = winColour;
        if (frame != null) frame.Paint = frame.Paint == "avatar.enemy" ? "avatar.winner.enemy" : "avatar.winner";
    }
}
