namespace Brinewake.Engine.Interface;

/// <summary>A button that opens a list of its options, copied from a row template.</summary>
public sealed class Dropdown : Widget, IClick
{
    string[] options = [];
    public required Text Caption;
    public required Rect List;
    public required Template<Button> Row;
    public Call? Change { get; set; }
    public int Value { get; private set; }

    public void Fill(IEnumerable<string> keys, int current)
    {
        options = [.. keys];
        Value = current;
        Caption.Show(options[current]);
        List.Object.Active = false;
    }
    public void OnClick(Pointer pointer)
    {
        List.Object.DestroyChildren();
        List.Object.Active = !List.Object.Active;
        if (!List.Object.Active) return;
        // On the surface itself the list lies above everything that comes after the button.
        var surface = Object.FindAbove<Surface>()!.Object;
        var corner = surface.ToLocal(Rect.Corners.BottomLeft);
        List.Object.MoveTo(surface);
        (List.Place, List.Pivot, List.Offset, List.Width) = (Interface.Place.Parse("left bottom", null), new(0, 1), new(corner.X, corner.Y), Rect.Size.X);
        for (var i = 0; i < options.Length; i++)
        {
            var (row, choice) = (Row.Copy(List.Object), i);
            row.Object.Name = options[i];
            row.Object.Find<Text>()!.Show(options[i]);
            row.Clicked += () => Choose(choice);
        }
    }
    protected internal override void OnDestroyed() => List.Object.Destroy();
    void Choose(int choice)
    {
        List.Object.Active = false;
        if (choice == Value) return;
        Value = choice;
        Caption.Show(options[choice]);
        Change?.Run(this, choice);
    }
}
