namespace Brinewake.Core.Services.SignIn;

/// <summary>A platform with one account for many games.</summary>
public interface IGamesPlatform
{
    bool IsAuthenticated { get; }
    string UserId { get; }
    /// <summary>A secret with which another service can verify the player.</summary>
    Task<string> GetServerAuthCode();
    /// <summary>Prompts the player if necessary. The answer comes in a later frame.</summary>
    void Authenticate(Action<SignInStatus> answer);
    void SignOut();
}
