namespace Brinewake.Lobby.Skirmish;

public sealed partial class SkirmishCurrentLeagueFakePanel
{
    /// <summary>Up means towards first place.</summary>
    public enum PositionDirection { None = 0, Up = 1, Down = -1 }

    /// <summary>A league table that includes the player, with his old and new place. He is placed above others with the same rating.</summary>
    public sealed class LeagueTableSettings
    {
        public readonly int startPlayerIndex, needPlayerIndex, distancePlayerIndex;
        public readonly PositionDirection playerPositionDirection;
        public readonly string leagueName;
        public readonly List<SkirmishLeagueEnemy> sortedTable;
        public readonly SkirmishLeagueData leagueData;

        /// <param name="isNextLeague">Whether he has just entered this league. He then starts at the end from which he comes.</param>
        public LeagueTableSettings(SkirmishLeagueData leagueData, int currentRating, int needRating, bool isNextLeague)
        {
            this.leagueData = leagueData;
            leagueName = SkirmishLeagueTemplateList.Get(leagueData.templateId).GetNameLocalizationKey();
            sortedTable = [.. leagueData.users.OrderByDescending(user => user.rating)];
            (startPlayerIndex, needPlayerIndex) = (PlaceOf(currentRating), PlaceOf(needRating));
            distancePlayerIndex = Math.Abs(startPlayerIndex - needPlayerIndex);
            playerPositionDirection = (PositionDirection)Math.Sign(startPlayerIndex - needPlayerIndex);
            if (isNextLeague && distancePlayerIndex > 0) startPlayerIndex = playerPositionDirection == PositionDirection.Up ? sortedTable.Count : 0;
            sortedTable.Insert(startPlayerIndex, new() { name = UserProfile.Instance.name, rating = currentRating, needRating = needRating });
        }

        int PlaceOf(int rating) => sortedTable.FindIndex(user => user.rating <= rating) is var place and >= 0 ? place : sortedTable.Count;
    }
}
