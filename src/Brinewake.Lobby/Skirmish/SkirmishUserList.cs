namespace Brinewake.Lobby.Skirmish;

/// <summary>The rows of a league table. They are positioned freely, so that one can pass another.</summary>
public sealed class SkirmishUserList : Component
{
    const float Gap = 8, DiscriminatorLength = 5;
    SkirmishUserPanel? centred;
    float roomWhenCentred;

    public required Scroll scrollRect;
    public required SceneObject leagueContainer;
    public required Template<SkirmishUserPanel> panelTemplate;

    public List<SkirmishUserPanel> createdPanels { get; } = [];

    public void Clear()
    {
        leagueContainer.DestroyChildren();
        createdPanels.Clear();
        centred = null;
        scrollRect.At = Vector2.Zero;
    }

    public SkirmishUserPanel Add(int place, string name, int rating, bool isPlayer)
    {
        var row = panelTemplate.Copy(leagueContainer);
        row.Init(place, name, rating, isPlayer);
        row.RectTransform.Offset = new(0, HeightOf(createdPanels.Count));
        createdPanels.Add(row);
        leagueContainer.Rect!.Height = Gap - HeightOf(createdPanels.Count);
        return row;
    }

    public void Add(LeaderboardEntry entry, bool isPlayer) =>
        Add(entry.Rank, isPlayer ? UserProfile.Instance.name : ShortName(entry.Name), (int)entry.Score, isPlayer);

    /// <summary>The vertical position of the row for a place.</summary>
    public float HeightOf(int place) => -place * ((createdPanels.Count > 0 ? createdPanels[0].RectTransform.Height : 0) + Gap);

    float Room => scrollRect.Object.Rect!.Size.Y;

    /// <summary>Scrolls so that the row is in the middle, if the table is long enough.</summary>
    public void Centre(SkirmishUserPanel row)
    {
        (centred, roomWhenCentred) = (row, Room);
        scrollRect.At = new(0, -row.RectTransform.Offset.Y + row.RectTransform.Height / 2 - Room / 2);
    }

    /// <summary>What appears below the table later, such as the chests, must not cover the row.</summary>
    protected override void OnLateFrame(float seconds)
    {
        if (centred != null && Room != roomWhenCentred) Centre(centred);
    }

    /// <summary>Removes the # and four characters that platforms append to distinguish players with the same name.</summary>
    public static string ShortName(string name) =>
        name.LastIndexOf('#') is var mark and >= 0 && mark == name.Length - DiscriminatorLength ? name[..mark] : name;
}
