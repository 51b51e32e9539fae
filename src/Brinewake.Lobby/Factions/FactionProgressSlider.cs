namespace Brinewake.Lobby.Factions;

/// <summary>A bar shared by both sides, with a flag where they meet.</summary>
public sealed class FactionProgressSlider : Component
{
    public required Rect progressionSlider, delimiterSlider;
    public float length = 1168;

    /// <param name="value">The left side's share, 0 to 1.</param>
    public void SetValue(float value)
    {
        progressionSlider.Width = length * value;
        delimiterSlider.Offset = new(length * value, 0);
    }
}
