namespace Game;

/// <summary>Who sits at the table, or the empty chair.</summary>
public sealed class FANegotiationMainLayerPlayerSlot : Component
{
    [Node] KivSwitch _switchState = null!;
    [Node("refPlayerCardBig")] KivRefPrefab cardPlace = null!;
    [Node] Node btnAbandon = null!;
    PlayerCardBig card = null!;

    FANegotiationMainLayer Layer => Node.GetAbove<FANegotiationMainLayer>()!;

    protected override void OnCreate() => cardPlace.OnCreate += made => card = made.Get<PlayerCardBig>()!;

    public void Refresh(TeamPlayer? player)
    {
        _switchState.SetCase(player is null ? "none" : "select");
        btnAbandon.Active = true;
        if (player is not null) card.SetInfo(new(GameContext.Instance.GetRoster().Join(player), CardMode.All, -128, true, true));
    }

    /// <summary>He signs: nothing is left to break off.</summary>
    public void ShowAgreed() => btnAbandon.Active = false;

    void OnClickPlayerSelect()
    {
        KivNetAPI.GetFaNegotiationPlayerList(this, data => FANegotiationPlayerListPopup.create(data, Layer.ShowTalks), UILobby.Instance.ProcessErrorFaNegotiation);
    }

    void OnClickAbandon()
    {
        if (!Layer.IsBusy) CommonYesNoPopup.create(Texts.Of("commonPopup_FA_001"), () =>
            KivNetAPI.GetFaNegotiationGiveup(this, BreakOff, UILobby.Instance.ProcessErrorFaNegotiation), null, true, false, "Talks_GiveUp");
    }

    void BreakOff(JsonNode data)
    {
        GameContext.Instance.FaPlayerId = 0;            // he is free again, also when the next talks don't open
        Layer.Reopen();
    }
}
