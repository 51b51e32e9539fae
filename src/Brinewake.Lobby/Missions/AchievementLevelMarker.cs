/*
 * One star of an achievement, lit by AchievementCard for passed stages.
 */
namespace Brinewake.Lobby.Missions;

public sealed class AchievementLevelMarker : Component
{
    public required SceneObject completed;
}
