namespace Brinewake.Lobby.Spare;

/// <summary>The part of the screen that is not covered by anything; in a window this is all of it.</summary>
public sealed class SafeAreaManager : SingletonAutoCreateBehaviour<SafeAreaManager>
{
    const float CheckFrequency = 0.5f;

    bool announced;

    /// <summary>Left, bottom, width and height in pixels.</summary>
    public Vector4 safeArea { get; private set; }

    public static Vector4 GetSafeArea() => new(0, 0, World.Current.Ui.Screen.X, World.Current.Ui.Screen.Y);
    public static Vector2 GetSafeAreaPosition() => new(Instance.safeArea.X, Instance.safeArea.Y);

    protected override void OnAwake()
    {
        safeArea = GetSafeArea();
        Run(Watch());
    }

    IEnumerator<Wait> Watch()
    {
        while (true)
        {
            yield return Wait.Seconds(CheckFrequency);
            if (announced && safeArea == GetSafeArea()) continue;
            (announced, safeArea) = (true, GetSafeArea());
            GlobalEventManager.SendEvent(GlobalEvents.SafeAreaChanged);
            GlobalEventManager.SendEvent(GlobalEvents.AfterSafeAreaChanged);
        }
    }
}
