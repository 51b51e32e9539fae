namespace Brinewake.Core.Services;

/// <summary>The player's country, looked up once when it is first needed.</summary>
public static class Geolocation
{
    public const string Russia = "RU", USA = "US";

    static readonly PerWorld<Lookup> lookup = new();

    /// <summary>Null until the lookup has finished; the United States if it failed.</summary>
    public static string? Country => lookup.Value.Country;
    public static bool Inited => lookup.Value.Country != null;
    public static event Action? onGeolocationAcquired
    {
        add => lookup.Value.Acquired += value;
        remove => lookup.Value.Acquired -= value;
    }

    sealed class Lookup
    {
        public string? Country;
        public Action? Acquired;

        public Lookup() =>
            ((ICountryLookup?)World.Current.Services.Find(typeof(ICountryLookup)) ?? new LocalCountryLookup())
                .Ask(GameParameters.geolocationTimeout, Found, Fail);

        /// <summary>The answer is checked, because a hotel's network may send a page of its own, and the country is stored.</summary>
        void Found(string answer)
        {
            var code = answer.Trim();
            if (code.Length == 2 && code.All(char.IsAsciiLetter)) End(code.ToUpperInvariant(), "");
            else Fail("ProtocolError", "this is no country");
        }

        void Fail(string kind, string fault) => End(USA, $"status: {kind} error: {fault}");

        void End(string country, string fault)
        {
            if (Country != null) return;
            Country = country;
            if (fault.Length > 0) World.Current.Log.Warn("[Geolocation] " + fault);
            else World.Current.Log.Info("[Geolocation] " + country);
            Acquired?.Invoke();
        }
    }
}
