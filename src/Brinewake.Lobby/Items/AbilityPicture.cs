namespace Brinewake.Lobby.Items;

public static class AbilityPicture
{
    /// <summary>An ability that only changes a number has the icon of that number, which tells more than its own.</summary>
    public static void Show(IAbility ability, Image image)
    {
        if (ability is ParamModAbility change && ItemParametersData.GetIcon(change.Param) is { } icon) image.Sprite = icon;
        else ability.LoadIconAsync(sprite => { if (image.Exists()) image.Sprite = sprite; });
    }
}
