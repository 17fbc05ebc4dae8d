namespace Game;

public enum HOMEAWAY_TYPE { AWAY, HOME }

/// <summary>The starting pitchers of the next game side by side.</summary>
public sealed class LeagueMainCompare : Component
{
    [Node] List<Label> listEra = [], listWin = [], listSo = [];         // the away side first
    [Node] KivRefPrefab refAway = null!, refHome = null!;
    PlayerCardLarge? playerCardLargeAway, playerCardLargeHome;
    LeagueMainInfo pMainInfo = new();

    protected override void OnCreate()
    {
        refAway.OnCreate += OnCreateAwayPlayer;
        refHome.OnCreate += OnCreateHomePlayer;
    }

    void OnCreateAwayPlayer(Node card) => playerCardLargeAway = card.Get<PlayerCardLarge>();
    void OnCreateHomePlayer(Node card) => playerCardLargeHome = card.Get<PlayerCardLarge>();

    public void SetInfo(LeagueMainInfo info)
    {
        pMainInfo = info;
        SetPlayers();
        SetRecord(HOMEAWAY_TYPE.AWAY, info.awayPitcherRecord, GameContext.Instance.IsMyTeam(info.awayTeam.teamId));
        SetRecord(HOMEAWAY_TYPE.HOME, info.homePitcherRecord, GameContext.Instance.IsMyTeam(info.homeTeam.teamId));
    }

    void SetPlayers()
    {
        Show(playerCardLargeAway, pMainInfo.awayPitcher);
        Show(playerCardLargeHome, pMainInfo.homePitcher);

        static void Show(PlayerCardLarge? card, TeamPlayer? pitcher)
        {
            if (card != null && pitcher is not null) card.SetInfo(new(pitcher, "ALL_FUE"));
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
        SoundPlayer.Instance.Play("EF_009");
        if ((card.Name.Contains("Away") ? pMainInfo.awayPitcher : pMainInfo.homePitcher) is { } pitcher) BigPlayerCardPopup.create(new(pitcher, "ALL"), null, null, true, false);
    }
}
