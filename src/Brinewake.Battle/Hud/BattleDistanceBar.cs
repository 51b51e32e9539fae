namespace Brinewake.Battle.Hud;

/// <summary>Shows how far both ships have approached each other. They meet in the middle.</summary>
public sealed class BattleDistanceBar : Component
{
    public required Bar playerSlider, enemySlider;
    public required SceneObject playerMark, enemyMark;

    public void SetPlayerValue(float value) => Set(playerSlider, playerMark, value, 1);
    public void SetEnemyValue(float value) => Set(enemySlider, enemyMark, value, -1);

    /// <param name="value">Share of the whole distance.</param>
    void Set(Bar slider, SceneObject mark, float value, int direction)
    {
        var width = Object.Rect!.Size.X;
        slider.Value = value * width / slider.Object.Rect!.Width;
        mark.Rect!.Offset = new(direction * value * width, 0);
    }
}
