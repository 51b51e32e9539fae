namespace Brinewake.Lobby.Dialogs;

/// <summary>An application-wide service that opens dialogs. It has a controller only while a scene with dialogs is open.</summary>
public interface IDialogSource
{
    DialogController? dialogController { get; set; }
}
