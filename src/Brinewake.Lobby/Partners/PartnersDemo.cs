/*
 * Shows a small panel when the local offerwall or the local store opens, where currency can be
 * earned or the partner left. Other implementations of the two interfaces become null in the cast,
 * so the panel then stays hidden.
 */
namespace Brinewake.Lobby.Partners;

/// <summary>Stands in for the partners' offers and the rewards store during development.</summary>
public sealed class PartnersDemo : Component
{
    const int Earned = 5;

    LocalOfferwall? offerwall;
    LocalRewardsStore? store;
    int total;

    public required Text told;

    void Construct(IOfferwall? offerwall, IRewardsStore? store) =>
        (this.offerwall, this.store) = (offerwall as LocalOfferwall, store as LocalRewardsStore);

    protected override void OnCreated()
    {
        Object.Active = false;
        offerwall?.Opened += Open;
        store?.Opened += Open;
        UndoLater(() =>
        {
            offerwall?.Opened -= Open;
            store?.Opened -= Open;
        });
    }

    void Open()
    {
        Object.Active = true;
        Tell(0);
    }

    /// <summary>
    /// Sets the sum and its text together, so that they stay equal.
    /// </summary>
    void Tell(int value) => told.Value = $"{total = value}";

    public void Earn()
    {
        // The sum starts at 0 with each opening, so the third click shows 15.
        Tell(total + Earned);
        // An open offerwall goes first; otherwise the store gets an exchange with a new id.
        if (offerwall is { IsOpen: true }) offerwall.Earn(Earned);
        else store!.Exchange($$"""{"id": "{{Guid.NewGuid():N}}", "scutisSpent": 100, "currencyEarned": {{Earned}}, "currencyName": "crystals"}""");
    }

    public void Leave()
    {
        Object.Active = false;
        if (offerwall is { IsOpen: true }) offerwall.Close();
        if (store is { IsOpen: true }) store.Leave();
    }
}
