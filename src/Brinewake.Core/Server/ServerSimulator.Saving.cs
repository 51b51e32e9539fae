namespace Brinewake.Core.Server;

/// <summary>Saves the document to the player's slot after every change.</summary>
public sealed partial class ServerSimulator
{
    readonly PendingSave pending = new();

    /// <summary>After a failed operation, memory holds the state of the login, which must not overwrite later progress.</summary>
    public bool IsSavingBlocked { get; private set; }

    /// <summary>The latest progress could not be stored on this device.</summary>
    public bool HasNoRoom => pending.IsRefused;

    /// <summary>Distinguishes the servers that this device has players on.</summary>
    public static string ServerName { get => shared.Value.serverName; set => shared.Value.serverName = value; }

    /// <param name="task">Completes when the server has answered, with false if nothing could be sent.</param>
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

    /// <summary>Lasts until the next login, so that a late operation cannot restore a deleted player.</summary>
    public void BlockSaving() => IsSavingBlocked = true;

    /// <summary>Called when the player has been deleted.</summary>
    public void ForgetPendingSave() => pending.Forget();
}
