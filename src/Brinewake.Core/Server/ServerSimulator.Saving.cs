namespace Brinewake.Core.Server;

/// <summary>The document goes to the player's slot after every change.</summary>
public sealed partial class ServerSimulator
{
    readonly PendingSave pending = new();

    /// <summary>After a failed operation the state of the login stands in memory. It must not replace what has been earned since.</summary>
    public bool IsSavingBlocked { get; private set; }

    /// <summary>What the player has earned last is kept nowhere but in memory.</summary>
    public bool HasNoRoom => pending.IsRefused;

    /// <summary>Tells the servers apart whose players this device knows.</summary>
    public static string ServerName { get => shared.Value.serverName; set => shared.Value.serverName = value; }

    /// <param name="task">Ends when the server has answered, with false when nothing could be sent.</param>
    public void SaveProfileData(SimulatorProfileContainer? data, TaskCompletionSource<bool>? task = null)
    {
        if (data == null) return;
        if (IsSavingBlocked)
        {
            task?.TrySetResult(false);
            return;
        }
        try
        {
            var document = ServerDataConverter.Serialize(data);
            var save = pending.Keep(document);
            saveProfile(document, () =>
            {
                pending.Accepted(save);
                task?.TrySetResult(true);
            });
        }
        catch (Exception fault)
        {
            World.Current.Log.Error(fault.Message, fault);
            task?.TrySetResult(false);
        }
    }

    public void SaveAllData(TaskCompletionSource<bool>? task = null) => SaveProfileData(userData, task);

    /// <summary>Until the next login. What an operation still changes must not bring a deleted player back.</summary>
    public void BlockSaving() => IsSavingBlocked = true;

    /// <summary>The player has been deleted.</summary>
    public void ForgetPendingSave() => pending.Forget();
}
