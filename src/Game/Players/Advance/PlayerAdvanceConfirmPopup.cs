namespace Game;

/// <summary>Asks before a card is given up for a greater one.</summary>
public sealed class PlayerAdvanceConfirmPopup : UIConfirmPopup
{
    [Node] Node m_labelAlert = null!;
    [Node] Label lbAsk = null!;
    [Node] KivSpriteChanger m_sprToken = null!;

    public static void create(bool takesUltimate, Callback ok)
    {
        var popup = Open<PlayerAdvanceConfirmPopup>("PlayerAdvanceConfirmPopup", false);
        popup.SetInfo(ok, null, true);
        popup.m_labelAlert.Active = !takesUltimate;
        if (takesUltimate) popup.lbAsk.Id = "Advance_AskUltimate";
        popup.m_sprToken.SetSprite(takesUltimate ? "token-ultimate" : "token-trophy");
    }
}
