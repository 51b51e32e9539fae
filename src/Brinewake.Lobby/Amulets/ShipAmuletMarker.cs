/*
 * Shows one amulet's icon and opens its description in the list above it.
 */
namespace Brinewake.Lobby.Amulets;

public sealed class ShipAmuletMarker : Component
{
    string amuletId = "";

    public required Image icon;

    public void Init(string amuletId)
    {
        this.amuletId = amuletId;
        // Loading may end after the marker was destroyed or given another amulet.
        AmuletsTemplateList.Get(amuletId).LoadSmallIconAsync(sprite => { if (this.Exists() && this.amuletId == amuletId) icon.Sprite = sprite; });
    }

    public void OnClick() => Object.FindAbove<AmuletsList>()?.descriptionPopup?.Show(AmuletsTemplateList.Get(amuletId), Rect!);
}
