namespace Brinewake.Lobby.Login;

/// <summary>Shows the progress of the start as a text and a smoothly moving bar.</summary>
public sealed class LoadingBar : Component
{
    const float Speed = 2;

    float needValue;

    public required Bar fill;
    public required LocalizationKey loadingText;

    public float LoadingProgress => needValue * 100;

    public void SetValue(float percent, string textId, bool lerping = true)
    {
        needValue = percent / 100;
        loadingText.SetTextId(textId);
        if (!lerping || needValue >= 1) fill.Value = needValue;
    }

    protected override void OnFrame(float seconds) => fill.Value += (needValue - fill.Value) * Math.Clamp(Speed * seconds, 0, 1);
}
