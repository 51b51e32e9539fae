namespace Brinewake.Presentation.Hud;

/// <summary>How far both ships have come towards each other.</summary>
public sealed class BattleDistanceBar : Component
{
    public required Bar playerSlider, enemySlider;

    public void SetPlayerValue(float value) => playerSlider.Value = value;
    public void SetEnemyValue(float value) => enemySlider.Value = value;
}
