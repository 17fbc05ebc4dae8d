namespace Game;

/// <summary>A question about a clan, a club or a price, whose name stands in its text.</summary>
public sealed class ClanCommonConfirm : UIConfirmPopup
{
    [Node] Label m_lbText = null!;

    public static void create(string name, string about, Callback ok, string? text = null)
    {
        var popup = Open<ClanCommonConfirm>(name, isAccumulate: false);
        if (text is not null) popup.m_lbText.Id = text;
        popup.m_lbText.Fill(about);
        popup.SetInfo(ok, null, bAutoClose: true);
    }
}
