/*
 * Fills a panel with an ability's name, level, text and picture and moves it above the card it
 * describes. The caller fills it with PopulateInfo, then places it with Show.
 */
namespace Brinewake.Lobby.Captains;

/// <summary>A description above an ability's card.</summary>
public sealed class CaptainAbilityDescriptionPanel : Component
{
    const float Gap = 5;

    public required Text name, description;
    public required LocalizationKey level;
    public required Image icon;

    public void PopulateInfo(IAbility ability, int level)
    {
        name.Show(ability.GetNameLocalizationKey());
        this.level.Localize($"{level}");
        description.Show(ability.GetDescriptionLocalizationKey(), ability.GetValuesForLocalization());
        AbilityPicture.Show(ability, icon);
    }

    public void Show(Rect target)
    {
        Object.Active = true;
        var top = (target.Corners.TopLeft + target.Corners.TopRight) / 2;
        var way = Object.Parent!.ToLocal(top) - Object.Position;
        // The offset grows by the distance still left, so showing the panel again for the same
        // card leaves it in place: the way is then -5, and the gap adds 5 back.
        Rect.Offset += new Vector2(way.X, way.Y + Gap);
    }

    public void Hide() => Object.Active = false;
}
