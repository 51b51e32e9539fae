/*
 * Presents both opponents before the fight: SetupPanel fills in and fades in the panel, and
 * HidePanel runs a coroutine that fades it out and then deactivates it. Both work on the same
 * container and group, so each SetupPanel restores what the last HidePanel changed.
 */
namespace Brinewake.Lobby.BattleScreen;

/// <summary>Introduces the two opponents.</summary>
public sealed class BattleStartPanel : Component
{
    const float AppearSeconds = 0.2f, DISABLE_RT_TIME = 0.15f;

    public required SceneObject infoContainer;
    public required Group infoCG;
    public required PlayerInfo playerInfo, enemyInfo;
    public required Text battleTypeText;
    public Vector3 outScale = new(0.55f);

    public void SetupPanel(ProfileData playerData, ProfileData enemyData)
    {
        battleTypeText.Value = Localization.Instance.Get(BattleTypeHelper.LocalizationKey(UserProfile.currentBattleType)).ToUpperInvariant();
        Setup(playerInfo, playerData, false);
        Setup(enemyInfo, enemyData, UserProfile.currentBattleType == BattleType.Campaign);
        infoContainer.Scale = Vector3.One;
        infoContainer.Active = true;
        Tween(0, 1, AppearSeconds, alpha => infoCG.Alpha = alpha);
    }

    static void Setup(PlayerInfo info, ProfileData data, bool zoom)
    {
        // Ratings appear only in skirmishes against an enemy that was not predefined.
        var rated = UserProfile.currentBattleType == BattleType.Skirmish && !UserProfile.lastSkirmishEnemyPredefined;
        info.SetupText(data.name, rated ? $"{data.skirmishRating}" : "");
        info.SetupAvatar(ProfileAvatarSettings.GetAvatar(data), zoom);
        info.SetDefeat(false);
    }

    public void HidePanel() => Run(Disappear());

    IEnumerator<Wait> Disappear()
    {
        // Reduced motion drops the shrinking but keeps the fade and its 0.15 seconds.
        if (!World.Display.ReducedMotion)
            Tween(0, 1, DISABLE_RT_TIME, t => infoContainer.Scale = Vector3.Lerp(Vector3.One, outScale, t)).Ease(Ease.InBack);
        // Starts from the alpha reached so far, which may be below 1 if the fade-in has not
        // finished.
        Tween(infoCG.Alpha, 0, DISABLE_RT_TIME, alpha => infoCG.Alpha = alpha);
        yield return Wait.Seconds(DISABLE_RT_TIME);
        World.Tweens.Stop(this);
        infoContainer.Active = false;
    }
}
