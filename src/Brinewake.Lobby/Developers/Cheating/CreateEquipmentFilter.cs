/*
 * Reports its type when clicked and marks itself as selected in red.
 */
namespace Brinewake.Lobby.Developers.Cheating;

/// <summary>One type of thing that can be created.</summary>
public sealed class CreateEquipmentFilter : Component
{
    static readonly Colour red = new(255, 0, 0);

    public CreateItemType filterType;
    public required Image filterImage;
    public Action<CreateItemType>? onClickAction;

    protected override void OnCreated() => Object.Get<Button>()!.Clicked += OnClick;

    public void OnClick()
    {
        // The callback must come first: GiveEquipmentScreen unmarks all its filters there when the
        // type changes, which would undo this filter's mark.
        onClickAction?.Invoke(filterType);
        EnableSelection();
    }

    public void EnableSelection() => filterImage.Colour = red;
    public void DisableSelection() => filterImage.Colour = Colour.White;
}
