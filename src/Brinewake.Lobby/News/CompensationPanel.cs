namespace Brinewake.Lobby.News;

/// <summary>Shows the compensation for a profile that had to be recreated.</summary>
public sealed class CompensationPanel : Component
{
    public required LocalizationKey compensationText;

    public void Init()
    {
        Object.Active = ServerSimulator.PlayerWasCompensated;
        if (Object.Active) compensationText.Localize($"{ServerSimulator.HardCompensation}");
    }
}
