namespace Brinewake.Lobby.Spare;

/// <summary>Shows the progress towards the next level after the card's animation.</summary>
public sealed class LevelUpRewardCard : TemplateCardBase
{
    protected override void OnAnimationEnd()
    {
        base.OnAnimationEnd();
        ActivateFragments(true);
    }
}
