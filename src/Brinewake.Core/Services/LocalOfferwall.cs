/*
 * Simulates an offerwall in memory, with settable properties deciding its answers. Connect,
 * GetBalance, RequestContent and Spend go through Later, which starts a routine that raises the
 * event a frame after the call. ShowContent and Close raise their events before they return.
 */
namespace Brinewake.Core.Services;

/// <summary>An offerwall without offers. Tests add tasks and gems to it.</summary>
public sealed class LocalOfferwall(IRoutineRunner runner) : IOfferwall
{
    public event Action? Connected, ConnectFailed, ContentDismissed, Spent, Opened;
    public event Action<bool>? ContentAnswered;
    public event Action<string>? ContentFailed;
    public event Action<string, int>? BalanceReceived;

    public bool IsReachable { get; set; } = true;
    public bool HasContent { get; set; }
    /// <summary>Makes the next request for content fail with this message.</summary>
    public string Fault { get; set; } = "";
    public string CurrencyName { get; set; } = "crystals";
    public int Balance { get; set; }
    public bool IsOpen { get; private set; }
    public bool? Consent { get; private set; }

    /// <summary>
    /// Reachability is read when the answer runs, so a change made before the next frame still
    /// decides which event is raised.
    /// </summary>
    public void Connect() => Later(() => (IsReachable ? Connected : ConnectFailed)?.Invoke());
    public void SetConsent(bool isGiven) => Consent = isGiven;
    public void GetBalance() => Later(() => BalanceReceived?.Invoke(CurrencyName, Balance));

    public void RequestContent() => Later(() =>
    {
        // A fault takes precedence over HasContent and stays set, so later requests fail too until
        // it is emptied.
        if (Fault.Length == 0) ContentAnswered?.Invoke(HasContent);
        else ContentFailed?.Invoke(Fault);
    });

    public void ShowContent()
    {
        IsOpen = true;
        Opened?.Invoke();
    }

    public void Earn(int amount) => Balance += amount;

    /// <summary>The player closes the offerwall.</summary>
    public void Close()
    {
        IsOpen = false;
        ContentDismissed?.Invoke();
    }

    public void Spend(int amount) => Later(() =>
    {
        // The balance changes in the later frame, before Spent, so its handlers already see the
        // reduced amount.
        Balance -= amount;
        Spent?.Invoke();
    });

    void Later(Action answer) => runner.StartRoutine(NextFrame(answer));

    static IEnumerator<Wait> NextFrame(Action answer)
    {
        yield return Wait.Frame;
        answer();
    }
}
