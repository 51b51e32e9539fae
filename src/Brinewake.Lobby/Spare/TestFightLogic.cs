namespace Brinewake.Lobby.Spare;

/// <summary>The interface of a scene for test battles: two builds to choose, and the results so far.</summary>
public sealed class TestFightLogic : Component
{
    static readonly PerWorld<Chosen> chosen = new();

    /// <summary>Kept between the visits to this scene, since a battle is a scene of its own.</summary>
    sealed class Chosen
    {
        public int player, enemy = 1;
        public readonly List<bool> isVictory = [];
    }

    public static int playerTemplateIndex { get => chosen.Value.player; set => chosen.Value.player = value; }
    public static int enemyTemplateIndex { get => chosen.Value.enemy; set => chosen.Value.enemy = value; }
    public static List<bool> isVictory => chosen.Value.isVictory;

    public Camera? uiCamera;
    public Surface? canvas;
    public Dropdown? dropdown1, dropdown2;
    public Text? result1, result2;
    public Colour colorVictory = new(0, 255, 0), colorDefeat = new(255, 0, 0);
    public string battleScene = "";
    public string[] templates = [];
}
