namespace Brinewake.Lobby.Shop.Offers;

public abstract partial class AbstractOfferScreen : AbstractLobbyScreen
{
    public sealed record Settings
    {
        public OfferDialog.Source source;
    }

    static readonly PerWorld<Settings> opened = new();

    /// <summary>Set by the code that opens the screen.</summary>
    public static Settings settings { get => opened.Value; set => opened.Value = value; }
}
