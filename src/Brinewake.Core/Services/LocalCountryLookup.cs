/*
 * Answers each country request with the USA through Outside, which can delay it or report a
 * connection error instead.
 */
namespace Brinewake.Core.Services;

/// <summary>Answers without a lookup.</summary>
public sealed class LocalCountryLookup : ICountryLookup
{
    public void Ask(int timeout, Action<string> found, Action<string, string> failed) =>
        Outside.Current.Ask(() => found(Geolocation.USA), () => failed("ConnectionError", "nobody answers"));
}
