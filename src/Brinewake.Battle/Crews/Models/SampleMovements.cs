/*
 * Copies the sailor once for each variant of each animation state and places the copies in a grid
 * eight wide.
 */
namespace Brinewake.Battle.Crews.Models;

/// <summary>Shows a sailor in each of his animations, row by row.</summary>
public sealed class SampleMovements : Component, ISample
{
    const int Columns = 8;
    const float Apart = 1.3f;

    public required Template<CrewBattleModel> sailor;

    public void ShowSample()
    {
        var place = 0;
        // The number of variants is known only from a model, so count starts at 1 and is corrected
        // after each copy.
        foreach (var movement in Enum.GetValues<CrewBattleModel.CrewAnimationState>())
            for (int index = 0, count = 1; index < count; index++, place++)
            {
                var model = sailor.Copy(Object);
                // Place 0 stands at x = 4.55, z = 0, and place 8 starts the next row at z = 2.6.
                model.Object.Position = new(((Columns - 1) / 2f - place % Columns) * Apart, 0, place / Columns * 2 * Apart);
                model.ChangeClothColor(true);
                model.SetAnimationState(movement, index);
                count = model.AnimationsCount(movement);
            }
    }
}
