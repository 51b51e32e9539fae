namespace Brinewake.Lobby.Spare;

/// <summary>Shows last how near the next level of the thing is.</summary>
public sealed class LevelUpRewardCard : TemplateCardBase
{
    protected override void OnAnimationEnd()
    {
        base.OnAnimationEnd();
        ActivateFragments(true);
    }
}
