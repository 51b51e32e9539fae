namespace Brinewake.Core.Helpers;

/// <summary>Waits for moments on the server's clock, which goes on while the computer sleeps and game time stands still.</summary>
public static class ServerClockWaits
{
    extension(Wait)
    {
        public static Wait ForMoment(long time) => Wait.Until(() => Utils.GetTimeLeft(time) == 0);
        public static Wait ForMoment(DateTime date) => Wait.ForMoment(Utils.GetTime(date));
    }
}
