namespace Brinewake.Core.Services.SignIn;

/// <summary>The platform that knows its players across games.</summary>
public interface IGamesPlatform
{
    bool IsAuthenticated { get; }
    string UserId { get; }
    /// <summary>Lets another service check that it is really him. A secret.</summary>
    Task<string> GetServerAuthCode();
    /// <summary>Asks the player if it must. The answer comes in a later frame.</summary>
    void Authenticate(Action<SignInStatus> answer);
    void SignOut();
}
