namespace Brinewake.Lobby.TopPanel;

public sealed partial class TopDataPanel
{
    /// <summary>A counter that rewards can fly to, on the top panel or any other screen.</summary>
    public sealed class ResourceContainer : Component
    {
        const float ShownAfterwards = 1.5f, SoundFade = 0.3f;

        Tween? ending, pulse;
        bool isTemporarilyActivation, isPlaceTaken;

        /// <summary>Grows for a moment when a reward arrives.</summary>
        public required SceneObject iconRectTransform;
        /// <summary>Where flying icons arrive; if null, at the counter's icon.</summary>
        public SceneObject? targetTransform;
        /// <summary>An element in the same place, hidden while the counter is visible.</summary>
        public SceneObject? covers;

        /// <summary>Whether the counter should be visible. While a reward flies to it, it is shown in any case.</summary>
        public bool Active { get; private set; } = true;
        public SceneObject TargetTransform => targetTransform ?? iconRectTransform;

        public void SetActive(bool value)
        {
            Active = value;
            if (!isTemporarilyActivation) Show(value);
        }

        void Show(bool value)
        {
            Object.Active = value;
            if (covers != null) covers.Active = !value;
        }

        /// <summary>Hides the counter because its place is needed. If all rewards have arrived, it disappears at once.</summary>
        public void GiveWay()
        {
            SetActive(false);
            isPlaceTaken = true;
            if (ending is { Done: false }) End();
        }

        public void ActivateTemporarily()
        {
            ending?.Stop();
            (isTemporarilyActivation, isPlaceTaken) = (true, false);
            Show(true);
        }

        public void EndActivateTemporarily()
        {
            ending?.Stop();
            if (isPlaceTaken) End();
            else ending = Tween(0, 1, ShownAfterwards, _ => { }).Then(End);
        }

        void End()
        {
            ending?.Stop();
            isTemporarilyActivation = false;
            SetActive(Active);
        }

        public void ScalingAnimation(TargetAnimationSettings settings, string soundName)
        {
            pulse?.Stop();
            var audio = soundName.Length > 0 ? settings.audioPlayer : null;
            audio?.Play(soundName);
            pulse = Tween(1, settings.scale, settings.animationTime,
                scale => iconRectTransform.Scale = new(scale, scale, 1)).Ease(settings.overloadAnimationCurve.At).Sparing()
                .Then(() =>
                {
                    iconRectTransform.Scale = Vector3.One;
                    audio?.Stop(soundName, SoundFade);
                });
        }
    }
}
