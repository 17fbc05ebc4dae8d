namespace Game;

/// <summary>The base of all albums: a page of cards with tabs, and what one can do with a card.</summary>
public abstract class AlbumLayer : CommonLayer
{
    const string Fielders = "fielder", Pitchers = "pitcher";

    [Node] KivRadio m_radioTab = null!;
    [Node] KivFastMultiGrid m_KivMultiGrid = null!;
    [Node] KivSwitch m_switchEmpty = null!;
    string m_preKeyTab = "";

    public PlayerAlbum Album { get; private set; } = null!;

    public override void SetInfo(JsonNode data)
    {
        base.SetInfo(data);
        Album = new(data);
        ShowCover();
        if (GetPreStrTabType(false) is { Length: > 0 } tab) m_radioTab.SetToggle(tab);
        ShowCards();
        SetStrTabTypeForParam(() => m_radioTab.PressedButtonKey);
        KeepPlace(List);
    }

    protected abstract void ShowCover();

    /// <summary>Holds the cards of the open page.</summary>
    protected virtual ScrollView List => m_KivMultiGrid.m_KivScrollView!;

    /// <summary>Asks for the same page anew, and shows it.</summary>
    public abstract void Request();

    /// <summary>What was taken, spent or unwished must not look as if nothing had happened.</summary>
    public void Renew() => KivNetAPI.Repeat(this, Request);

    /// <summary>A card of this page, or a ticket for one, may be among it.</summary>
    internal override void OnRewarded() => WhenFree(Request);

    // ---- the cards

    protected virtual bool Shows(PlayerAlbumItem player) => true;

    protected List<PlayerAlbumItem> Chosen => Album.players.FindAll(p => Shows(p) && (m_radioTab.PressedButtonKey switch
    {
        Fielders => p.playerCategory == PlayerCategory.PLAYER_CATEGORY_FIELDER,
        Pitchers => p.playerCategory == PlayerCategory.PLAYER_CATEGORY_PITCHER,
        _ => true,
    }));

    protected virtual void ShowCards()
    {
        m_preKeyTab = m_radioTab.PressedButtonKey;
        var cards = Chosen;
        m_KivMultiGrid.SetItems(cards.ConvertAll(c => new PlayerAlbumMultiItem(this, c)));
        m_switchEmpty.SetCase(cards.Count > 0 ? null : WhyEmpty);
    }

    // The other tabs may have some.
    protected virtual string WhyEmpty => Album.players.Count > 0 ? "page" : "album";

    /// <summary>A wish has changed.</summary>
    public virtual void OnPlayerStatusChanged() => m_KivMultiGrid.UpdateAllCellData();

    void OnClickTabAll() => OnClickTab();
    void OnClickTabFielder() => OnClickTab();
    void OnClickTabPitcher() => OnClickTab();

    void OnClickTab()
    {
        if (m_radioTab.PressedButtonKey == m_preKeyTab) return;
        ShowCards();
        GoToTop();
    }

    protected void GoToTop()
    {
        foreach (var view in Node.All<ScrollView>()) view.ResetPosition();
    }

    /// <summary>Another page begins at its top.</summary>
    protected void Turn(JsonNode data)
    {
        SetInfo(data);
        GoToTop();
    }

    // ---- one card

    internal virtual bool CanWish => true;
    internal virtual void SetWish(int playerId, bool isWish, KivNetAPI.SuccessCallback success, KivNetAPI.ErrorCallback error) => KivNetAPI.SetWish(null, playerId, isWish, success, error);
    internal virtual void Scout(int playerId, bool isWish, KivNetAPI.SuccessCallback success, KivNetAPI.ErrorCallback error) => KivNetAPI.ScoutPlayer(null, playerId, isWish, success, error);

    // ---- what covers have in common

    /// <summary>"12 /40", the second number paler, with a gauge.</summary>
    protected static void ShowCount(Label label, Sprite? gauge, (int All, int Known) count)
    {
        label.Text = $"{count.Known}[8FA7A5] /{count.All}[-]";
        if (gauge != null) gauge.Fill = KivUtils.GetGaugeAmount(count.Known, count.All);
    }

    protected void ShowReward(JsonNode data) => CommonRecvRewardPopup.create("DEFAULT", data, Renew);

    protected static void Help(string tab) => HelpPopup.create(tab, false);
}
