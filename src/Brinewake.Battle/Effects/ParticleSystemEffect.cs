namespace Brinewake.Battle.Effects;

/// <summary>An effect that ends by itself and goes back to the pool.</summary>
public sealed class ParticleSystemEffect : Component
{
    /// <summary>Stopping clears the particles at once; else those in the air live on.</summary>
    public bool stopImmediade;
    public Trail? trail;
    public Effect? particles;
    public bool looping;
    /// <summary>Seconds until a looping effect ends; 0 for no limit.</summary>
    public float duration;

    /// <summary>Longest life of a particle after its effect has stopped.</summary>
    const float LastParticle = 0.6f;
    float timer, fading;
    bool trailEmits;
    /// <summary>Something plain in flight, without particles or a trail, ends only when told to.</summary>
    bool waitsForFinish;
    Action? callback;

    protected override void OnCreated() => particles ??= Object.Get<Effect>();

    protected override void OnEnabled()
    {
        (timer, fading, trailEmits, waitsForFinish) = (0, 0, trail != null, trail == null && particles == null);
        particles?.Play();
        if (trail != null) trail.Enabled = trail.Growing = true;
        ShowModels(true);
    }

    public void SetDuration(float value) => (duration, looping, timer) = (value, true, 0);
    public void SetOnDestroyCallback(Action value) => callback = value;

    public void Finish(bool finishTrail)
    {
        fading = stopImmediade ? 0 : LastParticle;
        waitsForFinish = false;
        particles?.Stop();
        ShowModels(false);
        if (!finishTrail) return;
        trailEmits = false;
        if (trail != null) trail.Growing = false;
    }

    /// <summary>What flew has landed; only its trail still hangs in the air.</summary>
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

    void RunCallback()
    {
        var call = callback;
        callback = null;
        call?.Invoke();
    }
}
