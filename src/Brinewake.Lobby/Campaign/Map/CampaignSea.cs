namespace Brinewake.Lobby.Campaign.Map;

/// <summary>Handles input on the sea: dragging moves the map, the wheel zooms, and a double click returns to the player's ship.</summary>
public sealed class CampaignSea : Component, IDrag, IWheel, IClick
{
    const float WheelStep = 0.035f;

    double lastClick = double.NegativeInfinity;

    public CampaignCameraController? Camera { private get; set; }
    public event Action? DoubleClicked;

    public void OnDragBegin(Pointer pointer) => Camera?.Grasp(pointer.Position);
    public void OnDrag(Pointer pointer) => Camera?.Pull(pointer.Position);
    public void OnDragEnd(Pointer pointer) => Camera?.LetGo();
    public void OnWheel(Pointer pointer, Vector2 turn) => Camera?.Zooming(turn.Y * WheelStep);

    public void OnClick(Pointer pointer)
    {
        var (before, now) = (lastClick, World.RealTime);
        lastClick = now;
        if (now - before < Ui.DoubleClickSeconds) DoubleClicked?.Invoke();
    }
}
