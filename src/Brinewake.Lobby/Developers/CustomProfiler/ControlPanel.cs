/*
 * Writes one row of measurements per frame to a text file while recording, and toggles the frame
 * rate panel and the scenes' surfaces. The open writer is itself the recording state:
 * StartRecording creates it, OnFrame writes only while it exists, and StopRecording disposes it
 * and sets it to null.
 */
using System.Globalization;

namespace Brinewake.Lobby.Developers.CustomProfiler;

/// <summary>Records frame times to files that spreadsheets can read, and hides what would disturb the measurement.</summary>
public sealed class ControlPanel : Component
{
    const string TextRecord = "REC", TextStop = "STOP";

    StreamWriter? recording;
    string profileDataPath = "";

    public required SceneObject frameRatePanel;
    public required Text profileRecordButton;

    public bool IsRecording => recording != null;
    public string LogFile { get; private set; } = "";

    /// <summary>
    /// Disposing flushes rows still in the buffer when the panel is destroyed during a recording.
    /// </summary>
    protected override void OnDestroyed() => recording?.Dispose();

    public void ToggleFrameRatePanel() => frameRatePanel.Active = !frameRatePanel.Active;

    /// <summary>Shows or hides the interfaces of all open scenes.</summary>
    public void ToggleGameCanvas()
    {
        foreach (var scene in World.Scenes.Open)
            foreach (var surface in scene.FindAll<Surface>()) surface.Enabled = !surface.Enabled;
    }

    public void ToggleProfileRecord()
    {
        if (IsRecording) StopRecording();
        else StartRecording();
    }

    public void StartRecording()
    {
        profileDataPath = Path.Combine(Path.GetFullPath(Device.Current.SavedFolder), "ProfileData");
        Directory.CreateDirectory(profileDataPath);
        // The time is written with dots, because Windows does not allow colons in file names.
        LogFile = Path.Combine(profileDataPath, Utils.DeviceClock.GetLocalNow().ToString("yyyy-MM-dd_HH.mm.ss", CultureInfo.InvariantCulture));
        recording = new(LogFile);
        // The order of these columns must match the values that OnFrame writes.
        recording.WriteLine("seconds,frame_ms,steps,megabytes,collections");
        profileRecordButton.Value = TextStop;
        World.Log.Info(" -- Start logging to " + LogFile);
    }

    public void StopRecording()
    {
        recording?.Dispose();
        (recording, LogFile, profileRecordButton.Value) = (null, "", TextRecord);
    }

    /// <summary>
    /// The invariant culture keeps the decimal point, since a decimal comma would split a value
    /// into two columns. Shifting by 20 bits turns bytes into megabytes: 52,428,800 becomes 50.
    /// </summary>
    protected override void OnFrame(float seconds) => recording?.WriteLine(string.Create(CultureInfo.InvariantCulture,
        $"{World.RealTime:0.000},{World.RealSeconds * 1000:0.00},{World.StepCount},{GC.GetTotalMemory(false) >> 20},{GC.CollectionCount(0)}"));
}
