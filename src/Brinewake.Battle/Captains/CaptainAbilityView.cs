namespace Brinewake.Battle.Captains;

public sealed class CaptainAbilityView : BaseAbilityView
{
    const float HintSeconds = 4;

    /// <summary>Whether the first ability that is ready is explained. Those of the enemy are not, since the player would take them for his own.</summary>
    public bool isExplained = true;

    public override void Init(string color, string iconId, string descriptionValue)
    {
        base.Init(color, iconId, descriptionValue);
        ResourcesManager.ItemsIconsFactory.GetAbilityIconAsync(iconId, sprite => icon.Sprite = sprite);
    }

    public override void UpdateProgress(float value)
    {
        base.UpdateProgress(value);
        if (!isExplained || value > 0.1f || popupHintWindow is not { IsShown: false } || UserProfile.IsCaptainAbilityHintShown
            || BattleTypeHelper.IsFake(UserProfile.currentBattleType))
            return;
        popupHintWindow.Show("tutorial_tips_captain_ability", Target);
        popupHintWindow.PutBeside();
        popupHintWindow.SetAutohide(HintSeconds);
        UserProfile.IsCaptainAbilityHintShown = true;
        LocalSaveManager.SaveCaptainAbilityHintShown();
    }

    public override void OnClick()
    {
        popupHintWindow?.ShowExactKey(descriptionValue, Target);
        popupHintWindow?.PutBeside();
    }
}
