namespace Brinewake.Battle.Effects;

/// <summary>An effect that ends by itself and returns to the pool.</summary>
public sealed class ParticleSystemEffect : Component
{
    /// <summary>Whether stopping removes all particles at once.</summary>
    public bool stopImmediade;
    public Trail? trail;
    public Effect? particles;
    public bool looping;
    /// <summary>Seconds until a looping effect ends; 0 for no limit.</summary>
    public float duration;

    /// <summary>Longest time that a particle lives after its effect has ended or has been stopped.</summary>
    const float LastParticle = 2.4f;
    float timer, fading;
    bool trailEmits;
    /// <summary>An effect without particles or trail ends only when it is told to.</summary>
    bool waitsForFinish;
    Action? callback;

    protected override void OnCreated() => particles ??= Object.Get<Effect>();

    protected override void OnEnabled()
    {
        (timer, fading, trailEmits, waitsForFinish) = (0, LastParticle, trail != null, trail == null && particles == null);
        particles?.Play();
        if (trail != null) trail.Enabled = trail.Growing = true;
        ShowModels(true);
    }

    public void SetDuration(float value) => (duration, looping, timer) = (value, true, 0);
    public void SetOnDestroyCallback(Action value) => callback = value;

    public void Finish(bool finishTrail)
    {
        if (stopImmediade) fading = 0;
        waitsForFinish = false;
        foreach (var effect in Object.FindAll<Effect>()) effect.Stop();
        ShowModels(false);
        if (!finishTrail) return;
        trailEmits = false;
        if (trail != null) trail.Growing = false;
    }

    /// <summary>Hides the projectile's models after landing, while its trail fades.</summary>
    void ShowModels(bool value)
    {
        foreach (var model in Object.FindAll<Model>()) model.Enabled = value;
    }

    protected override void OnFrame(float seconds)
    {
        if (looping)
        {
            timer += seconds;
            if (duration != 0 && timer >= duration)
            {
                duration = 0;
                Finish(true);
                return;
            }
        }
        if (particles is { Playing: true } || trailEmits || waitsForFinish) return;
        if ((fading -= seconds) <= 0) ObjectPool.Return(Object);
    }

    protected override void OnDisabled() => RunCallback();
    protected override void OnDestroyed() => RunCallback();

    void RunCallback() => Once.Call(ref callback);
}
