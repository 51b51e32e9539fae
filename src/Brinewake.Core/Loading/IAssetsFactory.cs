namespace Brinewake.Core.Loading;

/// <summary>A factory of whatever kind, as the one who releases them all sees it.</summary>
public interface IAssetsFactory
{
    void Clear();
    void ClearAllAssetAsynLoad();
}
