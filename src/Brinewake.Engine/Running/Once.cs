namespace Brinewake.Engine.Running;

/// <summary>For a callback that is to run once. It is forgotten before it runs, since it may set the next one.</summary>
public static class Once
{
    public static void Call(ref Action? callback)
    {
        var call = callback;
        callback = null;
        call?.Invoke();
    }
}
