namespace Brinewake.Core.Server;

/// <summary>Lets the player choose between several profiles.</summary>
public interface ISelectProfileListener
{
    void SetProfiles(List<ServerProfileForSelect> profiles);
    /// <summary>Ends when the player has chosen and the others are being removed.</summary>
    Task TrySelectProfile(Action<bool, int> onCompleteCallback);
}
