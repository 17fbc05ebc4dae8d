// Popups and managers of features that are still to come. Whoever writes one in a file of its own deletes it here.
namespace Game;

/// <summary>What a player sees of a feature that isn't open yet.</summary>
static class Closed
{
    public static void Say(string what)
    {
        Stage.Log("closed: " + what);
        ToastPopupManager.Instance.create(DataParser.Instance.getStringById("Screen_Closed"));
    }
}
