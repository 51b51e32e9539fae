namespace Brinewake.Lobby.TopPanel;

public sealed partial class TopDataPanel
{
    /// <summary>A counter that flying rewards can reach. It stands on the counter itself, of whatever screen.</summary>
    public sealed class ResourceContainer : Component
    {
        const float ShownAfterwards = 1.5f, SoundFade = 0.3f;

        Tween? ending, pulse;
        bool isTemporarilyActivation, isPlaceTaken;

        /// <summary>What grows for a moment when something arrives.</summary>
        public required SceneObject iconRectTransform;
        /// <summary>Where the parts land; left out, it is the icon.</summary>
        public SceneObject? targetTransform;
        /// <summary>Lies in the same place and gives way.</summary>
        public SceneObject? covers;

        /// <summary>Its own visibility; a fly-in shows it in any case.</summary>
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

        /// <summary>Something else wants to be read here. Nobody waits for what has landed already.</summary>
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
