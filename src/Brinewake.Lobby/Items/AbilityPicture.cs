namespace Brinewake.Lobby.Items;

public static class AbilityPicture
{
    /// <summary>An ability that only changes a parameter uses the parameter's icon, which is more informative.</summary>
    public static void Show(IAbility ability, Image image)
    {
        if (ability is ParamModAbility change && ItemParametersData.GetIcon(change.Param) is { } icon) image.Sprite = icon;
        else ability.LoadIconAsync(sprite => { if (image.Exists()) image.Sprite = sprite; });
    }
}
