namespace Brinewake.Core.Services;

/// <summary>Gems for the offers of partners. This edition has no partners, so their card is not in the shop.</summary>
public class TapjoyService
{
    protected Action<string?>? contentRequestCallback { get; private set; }

    public virtual bool IsInitialized => false;
    /// <summary>The player has asked for offers that are still on their way.</summary>
    public virtual bool IsAwaited => false;

    /// <param name="callback">Nothing when the offers have opened, else the text that tells why not.</param>
    public void SetContentRequestCallback(Action<string?> callback) => contentRequestCallback = callback;
    public virtual void ShowOfferwall() => contentRequestCallback?.Invoke("tapjoy_no_init_error_text");
}
