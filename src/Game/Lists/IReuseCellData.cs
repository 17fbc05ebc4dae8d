namespace Game;

/// <summary>One entry of a long list. Its grid writes where it stands there.</summary>
public interface IReuseCellData
{
    int Index { get; set; }
}
