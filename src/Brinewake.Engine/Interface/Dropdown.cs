namespace Brinewake.Engine.Interface;

/// <summary>
/// A button that opens a list of its options, copied from a row template. An object called "mark" is shown only in the row of the current option.
/// </summary>
public sealed class Dropdown : Widget, IClick, IFocus
{
    const float Distance = 8, Margin = 16;
    string[] options = [];
    /// <summary>The row that the arrow keys have reached in the open list. Enter chooses it.</summary>
    int reached;
    public required Text Caption;
    public required Scroll List;
    public required Template<Button> Row;
    /// <summary>Text keys of options written in the template; otherwise code calls Fill.</summary>
    public TextKey[] Options { get; set; } = [];
    public Call? Change { get; set; }
    public event Action<int>? Changed;
    /// <summary>The place of the current option, or -1 if none is chosen.</summary>
    public int Value { get; private set; }
    public bool IsOpen => List.Object.Active;

    /// <param name="other">Shown if no option is chosen.</param>
    public void Fill(IEnumerable<string> keys, int current, string other = "")
    {
        options = [.. keys];
        Value = current;
        if (current < 0) Caption.Value = other;
        else Caption.Show(options[current]);
        List.Object.Active = false;
    }

    protected internal override void OnCreated()
    {
        if (Options.Length > 0) Fill(Options.Select(option => option.Name), 0);
    }

    public void OnClick(Pointer pointer)
    {
        World.Ui.TellClick(works: true);
        if (!IsOpen) Open();
        else if (World.Ui.KeyboardInUse && reached >= 0) Choose(reached);
        else List.Object.Active = false;
    }

    void Open()
    {
        List.Object.DestroyChildren();
        List.Object.Active = true;
        // As a child of the surface, the list lies above everything that follows the button.
        var surface = Object.FindAbove<Surface>()!.Object;
        List.Object.MoveTo(surface);
        for (var i = 0; i < options.Length; i++) AddRow(i);
        var list = List.Rect;
        var (below, above) = (surface.ToLocal(Rect.Corners.BottomLeft), surface.ToLocal(Rect.Corners.TopLeft));
        // The button's own size is larger in a window that is shrunk to fit.
        (list.Place, list.Width) = (Interface.Place.Parse("left bottom", null), surface.ToLocal(Rect.Corners.BottomRight).X - below.X);
        var (downwards, upwards) = (below.Y - Distance - Margin, surface.Rect!.Size.Y - above.Y - Distance - Margin);
        var opensUp = downwards < list.ContentSize.Y && upwards > downwards;
        list.Height = Math.Min(list.ContentSize.Y, opensUp ? upwards : downwards);
        (list.Pivot, list.Offset) =
            opensUp ? (Vector2.Zero, new(above.X, above.Y + Distance)) : (Vector2.UnitY, new Vector2(below.X, below.Y - Distance));
        Reach(Value);
    }

    void Reach(int choice)
    {
        reached = choice;
        for (var i = 0; i < options.Length; i++)
            if (List.Object.Children[i].Find<SceneObject>("mark") is { } mark) mark.Active = i == choice;
        if (choice >= 0) List.Reveal(List.Object.Children[choice].Rect!);
    }

    void AddRow(int choice)
    {
        var row = Row.Copy(List.Object);
        row.Object.Name = options[choice];
        row.Object.Find<Text>()!.Show(options[choice]);
        row.Clicked += () => Choose(choice);
    }

    void Choose(int choice)
    {
        List.Object.Active = false;
        if (choice == Value) return;
        Value = choice;
        Caption.Show(options[choice]);
        Change?.Run(this, choice);
        Changed?.Invoke(choice);
    }

    /// <summary>A click elsewhere or Escape takes the focus away, which closes the list. So does a window that opens, since the list would cover it.</summary>
    protected internal override void OnLateFrame(float seconds)
    {
        if (IsOpen && !(HasFocus && FocusOrder.IsUncovered(World.Ui, this))) List.Object.Active = false;
    }

    bool HasFocus => World.Ui.Focus == this || IsInList((World.Ui.Focus as Component)?.Object);

    bool IsInList(SceneObject? at)
    {
        while (at != null && at != List.Object) at = at.Parent;
        return at != null;
    }

    protected internal override void OnDisabled() => List.Object.Active = false;
    protected internal override void OnDestroyed() => List.Object.Destroy();

    public void OnFocus(bool has) { }
    public void OnText(string text) { }
    public bool Takes(Key key) => IsOpen && key is (Key.Up or Key.Down);
    public void OnKey(Key key)
    {
        var next = reached + (key == Key.Down ? 1 : -1);
        if (Takes(key) && next >= 0 && next < options.Length) Reach(next);
    }
}
