/*
 * Declares what the battle can ask of its interface, from curtains and loading progress to health
 * values, abilities and captain messages, and leaves the drawing to a derived class. Health is set
 * through separate methods for the two sides, whereas ability containers and captain messages take
 * a flag for the side.
 */
namespace Brinewake.Battle.Hud;

/// <summary>The interface shown over the battle. There is none without a window.</summary>
public abstract class AbstractBattleUI : SingletonBehaviour<AbstractBattleUI>
{
    public abstract SceneObject UI3DContainer { get; }
    public abstract void Reinit();
    public abstract void ChangeCurtain(CurtainType type);
    public abstract void FadeIn(Action? callback);
    public abstract void FadeOut(Action? callback);
    public abstract void SetLoadngScreenValue(float value);
    public abstract void UpdatePortraits();
    public abstract void TryToShowHint();
    public abstract void ShowPrepareBattlePanel(ProfileData playerData, ProfileData enemyData);
    public abstract void HidePrepareBattlePanel();
    public abstract void SetMyHeath(float value, float numbers);
    public abstract void SetEnemyHeath(float value, float numbers);
    public abstract void SetMyCrewHeath(float value, int left, int all);
    public abstract void SetEnemyCrewHeath(float value, int left, int all);
    public abstract AbilitiesContainer GetAbilityContainer(bool isPlayer);
    public abstract void ShowCaptainMessage(string messageId, bool isPLayer, SceneObject captain);
    /// <summary>
    /// The answer arrives through the callback, so whatever depends on it has to be started from
    /// there.
    /// </summary>
    public abstract void AskToContinueRaid(Action<bool> answer);
}
