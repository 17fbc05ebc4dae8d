namespace Game;

public enum HOMEAWAY_TYPE { AWAY, HOME }

/// <summary>The starting pitchers of the next game side by side.</summary>
public sealed class LeagueMainCompare : Component
{
    [Node] List<Label> listEra = [], listWin = [], listSo = [];         // the away side first
    [Node] KivRefPrefab refAway = null!, refHome = null!;
    PlayerCardLarge? playerCardLargeAway, playerCardLargeHome;          // each side has a large card, a big one, or both
    PlayerCardBig? playerCardBigAway, playerCardBigHome;
    LeagueMainInfo pMainInfo = new();

    protected override void OnCreate()
    {
        refAway.OnCreate += OnCreateAwayPlayer;
        refHome.OnCreate += OnCreateHomePlayer;
    }

    void OnCreateAwayPlayer(Node card) => (playerCardLargeAway, playerCardBigAway) = (card.Get<PlayerCardLarge>(), card.Get<PlayerCardBig>());
    void OnCreateHomePlayer(Node card) => (playerCardLargeHome, playerCardBigHome) = (card.Get<PlayerCardLarge>(), card.Get<PlayerCardBig>());

    public void SetInfo(LeagueMainInfo info)
    {
        pMainInfo = info;
        SetPlayers();
        SetRecord(HOMEAWAY_TYPE.AWAY, info.awayPitcherRecord, GameContext.Instance.IsMyTeam(info.awayTeam.teamId));
        SetRecord(HOMEAWAY_TYPE.HOME, info.homePitcherRecord, GameContext.Instance.IsMyTeam(info.homeTeam.teamId));
    }

    void SetPlayers()
    {
        Show(playerCardLargeAway, playerCardBigAway, pMainInfo.awayPitcher);
        Show(playerCardLargeHome, playerCardBigHome, pMainInfo.homePitcher);

        static void Show(PlayerCardLarge? large, PlayerCardBig? big, TeamPlayer? pitcher)
        {
            if (pitcher is null) return;
            if (large != null) large.SetInfo(new(pitcher, PlayerCardLarge.LARGE_PLAYER_CARD_MODE_ALL_FUE, "", false));
            if (big != null) big.SetInfo(new(pitcher, PlayerCardBig.BIG_PLAYER_CARD_MODE_ALL, 0, false, false));
        }
    }

    void SetRecord(HOMEAWAY_TYPE side, LeaguePitcherRecord? record, bool isOwn)
    {
        Set(listEra[(int)side], record?.pitEra ?? "0.00");
        Set(listWin[(int)side], (record?.pitW ?? 0).ToString());
        Set(listSo[(int)side], (record?.pitK ?? 0).ToString());

        void Set(Label label, string text)
        {
            label.Text = text;
            if (label.Node.Get<KivColorChanger>() is var changer && changer != null) changer.SetColor(isOwn ? 0 : 1);
        }
    }

    void OnClickCard(Node card)
    {
        if ((card.Name.Contains("Away") ? pMainInfo.awayPitcher : pMainInfo.homePitcher) is { } pitcher) BigPlayerCardPopup.create(new(pitcher, PlayerCardBig.BIG_PLAYER_CARD_MODE_ALL, 0, true, true), null, null, true, false);
    }
}
