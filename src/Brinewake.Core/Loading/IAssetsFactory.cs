namespace Brinewake.Core.Loading;

/// <summary>A factory of any asset type, as needed to release its assets.</summary>
public interface IAssetsFactory
{
    void Clear();
    void ClearAllAssetAsynLoad();
}
