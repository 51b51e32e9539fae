namespace Brinewake.Lobby.News;

/// <summary>What a player got for a profile that had to begin anew.</summary>
public sealed class CompensationPanel : Component
{
    public required LocalizationKey compensationText;

    public void Init()
    {
        Object.Active = ServerSimulator.PlayerWasCompensated;
        if (Object.Active) compensationText.Localize($"{ServerSimulator.HardCompensation}");
    }
}
