namespace Game;

/// <summary>Hears which store was chosen.</summary>
public interface ISelectTargetCallback
{
    void TARGETING_SUCCESS(int target);
    void TARGETING_FAILED(int error);
}
