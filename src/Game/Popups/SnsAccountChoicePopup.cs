namespace Game;

/// <summary>Offers the kinds of account. Either way the account platform takes over.</summary>
public sealed class SnsAccountChoicePopup : UIPopup
{
    public static void create(string name, bool isAccumulate) => Open<SnsAccountChoicePopup>(name, isAccumulate);

    void OnClickFB() => Link();
    void OnClickGoogle() => Link();

    void Link()
    {
        Hide();
        NexoManager.Instance.acquireNexoUid();
    }
}
