/*
 * Show sets the texts and the portrait, then Animate compares them with previousMessageData to
 * decide which parts fade in and which clip starts. OnClipEnded carries the portrait on from clip
 * to clip. Hide empties previousMessageData, so the next message appears as a new one. Fades run
 * as tweens of this component, and both Hide and a confirming click complete them before going on.
 * MakeRoomFor shifts the container, measured from its usual place.
 */
namespace Brinewake.Lobby.Tutorial.Overlay;

/// <summary>A character who speaks to the player. If the message can be closed with a click, this ends the step.</summary>
public sealed class TutorialMessage : Component
{
    const float FadeSeconds = 0.5f, LeaveSeconds = 0.2f, Gap = 12;
    const string Enter = "Enter", Nod = "Nod", Idle = "Idle", Exit = "Exit";

    public enum NarratorType { Default, Ned, Bing, ElizabethLookSide, ElizabethRage, ElizabethLookStraight, Francesca }

    public sealed class NarratorVariant
    {
        public NarratorType variant;
        public required Sprite sprite;
    }

    public sealed record Settings
    {
        [TextAfter("tutorial_message_")] public string message = "";
        public NarratorType narrator;
        /// <summary>Whether the message closes with its step. Otherwise it stays during the next one.</summary>
        public bool hideOnClose;
        public bool showWithoutBlur, addMainCanvasOnBlur;
    }

    (string Narrator, string Message) previousMessageData = ("", "");
    /// <summary>
    /// Lets a message send its step event only once. Show resets it.
    /// </summary>
    bool clickedOnThisMessage;
    /// <summary>
    /// The offset at creation. MakeRoomFor starts from it each time, so shifts do not add up.
    /// </summary>
    Vector2 usualPlace;
    IAudioService? audioPlayer;

    public required SceneObject messageContainer;
    public SceneObject[] closeButton = [];
    public required LocalizationKey messageText, narratorName;
    public required Image narratorBigImage;
    /// <summary>Moves the portrait. The clips are "Enter", "Nod", "Idle" and "Exit".</summary>
    public required Animator narratorAnimator;
    public required Group messageBackground, messageCanvasGroup, narratorNameCanvasGroup;
    public NarratorVariant[] narrators = [];
    public required Sprite missingNarratorSprite;

    public bool NeedHide { get; private set; }
    public bool IsShown { get; private set; }
    public bool OnBlur { get; private set; }

    void Construct(IAudioService? audioPlayer) => this.audioPlayer = audioPlayer;

    protected override void OnCreated()
    {
        usualPlace = messageContainer.Rect!.Offset;
        narratorAnimator.Ended += OnClipEnded;
        // Takes IsShown instead of false, so that a message shown before this call stays visible.
        Object.Active = IsShown;
    }

    public void Show(Settings settings, bool canBeClosed)
    {
        // The last narrator may still be leaving.
        if (!IsShown) World.Tweens.Complete(this);
        (OnBlur, NeedHide, clickedOnThisMessage) = (!settings.showWithoutBlur, settings.hideOnClose, false);
        // A narrator without an entry in the list gets the substitute picture.
        narratorBigImage.Sprite = Array.Find(narrators, one => one.variant == settings.narrator)?.sprite ?? missingNarratorSprite;
        var now = (Narrator: "tutorial_character_" + TextNameOf(settings.narrator), Message: "tutorial_message_" + settings.message);
        narratorName.SetTextId(now.Narrator);
        messageText.SetTextId(now.Message);
        foreach (var part in closeButton) part.Active = canBeClosed;
        // The sound belongs to the opening, so a message that replaces a visible one is silent.
        if (!IsShown) audioPlayer?.Play("window_open");
        // Comes after the old tweens are completed, because the end of Leave's fade switches the
        // object off. Leave has also stopped the background from blocking clicks.
        messageContainer.Active = Object.Active = messageBackground.Blocks = true;
        // Needs the old data, so previousMessageData is replaced only afterwards.
        Animate(previousMessageData, now);
        (previousMessageData, IsShown) = (now, true);
    }

    /// <summary>
    /// The three Elizabeth values share one name. Changing between them swaps the picture, but
    /// neither fades the name nor plays "Enter".
    /// </summary>
    static string TextNameOf(NarratorType narrator) => narrator switch
    {
        NarratorType.Default => "default",
        NarratorType.Ned => "ned",
        NarratorType.Bing => "bing",
        NarratorType.Francesca => "francesca",
        _ => "elizabeth",
    };

    /// <summary>Fades in only what has changed, one part after another.</summary>
    void Animate((string Narrator, string Message) before, (string Narrator, string Message) now)
    {
        // Grows by 0.5 seconds with each part that fades. For a first message the background
        // starts at 0, the name at 0.5 and the text at 1, and all is visible after 1.5 seconds. If
        // only the text changes, it starts at 0.
        var delay = 0f;
        if (before.Message.Length == 0) FadeIn(messageBackground);
        if (before.Narrator != now.Narrator) FadeIn(narratorNameCanvasGroup);
        if (before.Message != now.Message) FadeIn(messageCanvasGroup);
        if (before.Narrator != now.Narrator) narratorAnimator.Play(Enter);
        else if (before.Message != now.Message) narratorAnimator.Play(Nod);

        void FadeIn(Group part)
        {
            part.Alpha = 0;
            Tween(0, 1, FadeSeconds, alpha => part.Alpha = alpha).Delay(delay);
            delay += FadeSeconds;
        }
    }

    void OnClipEnded()
    {
        // "Enter" leads to "Nod", "Nod" to "Idle", and "Idle" repeats. Nothing follows "Exit", so
        // the narrator does not come back while the message fades out.
        if (narratorAnimator.Current!.Name != Exit) narratorAnimator.Play(narratorAnimator.Current.Name == Enter ? Nod : Idle);
    }

    /// <summary>Moves to the left if it would cover a highlighted element. At larger interface sizes there is less space between them.</summary>
    public void MakeRoomFor(IEnumerable<Rect> lit)
    {
        var own = messageContainer.Rect!;
        // Goes back first, because the overlap has to be measured at the usual place and not at
        // the last shifted one.
        own.Offset = usualPlace;
        var (low, high) = own.SeenOn(Object).Bounds;
        var left = high.X;
        foreach (var (from, to) in lit.Select(thing => thing.SeenOn(Object).Bounds))
            if (from.Y < high.Y && to.Y > low.Y && from.X < high.X && to.X > low.X) left = Math.Min(left, from.X - Gap);
        // With the usual X at 400, the right edge at 700 and a lit element starting at 600, left
        // becomes 588 and X becomes 288. Without an overlap left equals the right edge and nothing
        // shifts. X does not go below Gap.
        own.Offset = usualPlace with { X = Math.Max(Gap, usualPlace.X + left - high.X) };
    }

    public void Hide()
    {
        // Otherwise a fade-in that is still running would write the background's alpha at the same
        // time as the fade-out in Leave.
        World.Tweens.Complete(this);
        previousMessageData = ("", "");
        IsShown = false;
        // Over a blur the message vanishes at once. Only without one does the narrator get his
        // exit.
        if (OnBlur) Object.Active = false;
        else Leave();
    }

    /// <summary>The narrator is still seen for a moment, but no longer in the way of clicks.</summary>
    void Leave()
    {
        foreach (var part in closeButton) part.Active = false;
        messageBackground.Blocks = false;
        narratorAnimator.Play(Exit);
        // IsShown is already false during this fade, which is how the next Show knows that it has
        // to complete it first.
        Tween(1, 0, LeaveSeconds, alpha => messageBackground.Alpha = alpha).Ease(Ease.InQuad).Then(() => Object.Active = false);
    }

    /// <summary>The first click completes the text animation.</summary>
    public void OnConfirmButtonClick()
    {
        if (clickedOnThisMessage) return;
        // While parts still fade in, the click only finishes them. The step ends with the next
        // click.
        if (World.Tweens.Any(this))
        {
            World.Tweens.Complete(this);
            return;
        }
        clickedOnThisMessage = true;
        GlobalEventManager.SendEvent(GlobalEvents.OnTutorialStepTrigger);
    }
}
