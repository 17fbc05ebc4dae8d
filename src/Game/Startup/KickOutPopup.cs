namespace Game;

/// <summary>Tells that the server ended the session.</summary>
public sealed class KickOutPopup : UIPopup
{
    [Node] Label _lbDescrs = null!;

    public static void create(KickOutInfo info, bool isAccumulate) => Open<KickOutPopup>("KickOutPopup", isAccumulate)._lbDescrs.Text = info.descr;
}
