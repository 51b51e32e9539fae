namespace Brinewake.Lobby.Dialogs;

/// <summary>An application-wide service that opens dialogs. It only has a controller while a scene with dialogs is open.</summary>
public interface IDialogSource
{
    DialogController? dialogController { get; set; }
}
