namespace Game;

/// <summary>Offers the kinds of account; neither of them can be chosen yet.</summary>
public sealed class SnsAccountChoicePopup : UIPopup
{
    public static void create(string name, bool isAccumulate) => Open<SnsAccountChoicePopup>(name, isAccumulate);

    void OnClickFB() { }
    void OnClickGoogle() { }
}
