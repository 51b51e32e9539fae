namespace Brinewake.Core.Server;

/// <summary>Lets the player choose between several profiles.</summary>
public interface ISelectProfileListener
{
    bool IsChoosing { get; }
    void SetProfiles(List<ServerProfileForSelect> profiles);
    /// <summary>Completes when the player has chosen and the other profiles are being removed.</summary>
    Task TrySelectProfile(Action<bool, int> onCompleteCallback);
}
