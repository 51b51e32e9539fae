namespace Brinewake.Core.Services;

/// <summary>Partners whose tasks earn gems. Every call ends with one of the events, in a later frame.</summary>
public interface IOfferwall
{
    event Action? Connected, ConnectFailed, ContentDismissed;
    /// <summary>Whether there is anything to show.</summary>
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
