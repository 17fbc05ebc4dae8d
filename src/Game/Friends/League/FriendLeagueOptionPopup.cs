namespace Game;

/// <summary>Who may play in a league: teams with a club's deck, or only up to an overall.</summary>
public sealed class FriendLeagueOptionPopup : UIPopup
{
    [Node] Node m_goDeck = null!, m_goDecks = null!, m_goOverall = null!, m_goOveralls = null!;
    [Node] Label m_lbDeckName = null!;
    readonly List<FriendLeagueOption> decks = [], overalls = [];
    FriendLeagueCreateInfo info = new(null);
    Action<string, int> chosen = (_, _) => { };
    string deck = "";
    int overallType;

    public static void create(FriendLeagueCreateInfo info, string category, string deck, int overallType, Action<string, int> chosen) =>
        Open<FriendLeagueOptionPopup>("Popup_friendLeagueCreateOption", isAccumulate: false).SetInfo(info, category, deck, overallType, chosen);

    /// <summary>For the sample.</summary>
    public void SetInfo(JsonNode data) => SetInfo(new(data), FriendLeague.BASIC, "", 1, (_, _) => { });

    void SetInfo(FriendLeagueCreateInfo info, string category, string deck, int overallType, Action<string, int> chosen)
    {
        (this.info, this.deck, this.overallType, this.chosen) = (info, deck, overallType, chosen);
        Rows.Fill(decks, m_goDeck, m_goDecks, TeamData.ByDivision(info.familyDecks.Values.SelectMany(f => f).Distinct().Order()).Prepend(""), (slot, code) => slot.SetInfo(code, "", !info.unfitDecks.Contains(code), () => Choose(code, this.overallType)));
        Rows.Fill(overalls, m_goOverall, m_goOveralls, info.overallOptions.GetValueOrDefault(category, []), (slot, no) => slot.SetInfo($"{no}", info.getOverallTypeName(no), !info.unfitOverallTypes.Contains(no), () => Choose(this.deck, no)));
        Choose(deck, overallType);
    }

    void Choose(string newDeck, int newOverallType)
    {
        (deck, overallType) = (newDeck, newOverallType);
        m_lbDeckName.Text = Script.DeckSvc.NameOf(deck);
        foreach (var slot in decks) slot.IsChosen = slot.Key == deck || info.FamilyOf(deck).Contains(slot.Key);
        foreach (var slot in overalls) slot.IsChosen = slot.Key == $"{overallType}";
    }

    void OnClickOk()
    {
        Hide();
        chosen(deck, overallType);
    }
}

/// <summary>One of several conditions: a club's crest or a text. Whoever founds a league must meet it himself.</summary>
public sealed class FriendLeagueOption : Component
{
    const float Unfit = .35f;

    [Node] Node m_goChosen = null!;
    [Node(Optional = true, Below = true)] KivLogoChanger? m_logo;
    [Node(Optional = true, Below = true)] Node? m_goAny;
    [Node(Optional = true, Below = true)] Label? m_lbName;
    Action choose = () => { };
    bool isFit;

    public string Key { get; private set; } = "";
    public bool IsChosen { set => m_goChosen.Active = value; }

    public void SetInfo(string key, string name, bool isFit, Action choose)
    {
        (Key, this.isFit, this.choose) = (key, isFit, choose);
        Node.Get<Widget>()!.Alpha = isFit ? 1 : Unfit;
        if (m_logo != null) m_logo.SetInfo(key);
        if (m_goAny != null) m_goAny.Active = key == "";
        if (m_lbName != null) m_lbName.Text = name;
    }

    void OnClickOption()
    {
        if (isFit) choose(); else ToastPopupManager.Instance.create(Texts.Of("FriendLeague_OwnTeam"));
    }
}
