namespace Brinewake.Core.Services;

/// <summary>Partners who pay gems for tasks. Every call leads to one of the events, in a later frame.</summary>
public interface IOfferwall
{
    event Action? Connected, ConnectFailed, ContentDismissed;
    /// <summary>Receives whether there is anything to show.</summary>
    event Action<bool>? ContentAnswered;
    event Action<string>? ContentFailed;
    event Action<string, int>? BalanceReceived;
    event Action? Spent;

    void Connect();
    void SetConsent(bool isGiven);
    void RequestContent();
    void ShowContent();
    void GetBalance();
    void Spend(int amount);
}
