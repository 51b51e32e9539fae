namespace Brinewake.Battle.Buffs;

/// <summary>A buff that acts at intervals, also if the interval ends with the buff's last step.</summary>
public abstract class ItemTickBuff(AbstractBaseAbilityTemplate template) : ItemBuff(template)
{
    protected const string ParamCooldown = "cooldown";

    protected DataParameter cooldown = null!;
    float timer;

    public float Cooldown => cooldown.Get();
    protected abstract void Apply();

    protected override void ParseParameters(AbilityValues parameters)
    {
        cooldown = parameters.Parameter(ParamCooldown);
        timer = cooldown.Get();
    }

    protected override void OnBattleUpdate(float deltaTime)
    {
        // Something else may have killed the holder earlier in this step.
        if (holder == null) return;
        timer -= deltaTime;
        if (timer <= 0)
        {
            Apply();
            timer = cooldown.Get();
        }
        base.OnBattleUpdate(deltaTime);
    }

    public override DataParameter? GetParameter(string paramName) => paramName == ParamCooldown ? cooldown : base.GetParameter(paramName);
}
