namespace Brinewake.Battle.Captains;

/// <summary>An ability that can be previewed without a battle.</summary>
public interface ICaptainAbilityDebug
{
    void Init(Ship ship);
    void Play();
    void Stop();
    void Update(float deltaTime);
}
