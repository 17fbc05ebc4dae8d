namespace Game;

/// <summary>Ratings on the back of a big card: those of a fielder or those of a pitcher, as the card's mode counts them.</summary>
public abstract class BigBackCardRatings : BaseCardComponent
{
    public enum TYPE { FIELDER, PITCHER }

    /// <summary>Each has the name of a fielder's rating and that of a pitcher's.</summary>
    [Node(Optional = true)] List<KivLabelChangerParser> _listLabelChangerParserStatType = [];

    public static StatType GetStatTypeByMode(string mode) => mode switch
    {
        CardMode.Native or CardMode.NativeOverall => StatType.STAT_TYPE_NATIVE,
        CardMode.Deck => StatType.STAT_TYPE_DECK,
        CardMode.BeforeArena or CardMode.AfterArena => StatType.STAT_TYPE_ARENA,
        CardMode.Standard => StatType.STAT_TYPE_STANDARD,
        _ => StatType.STAT_TYPE_NORMAL,
    };

    protected static bool IsFielder(Player player) => player.playerCategory == PlayerCategory.PLAYER_CATEGORY_FIELDER;

    protected void SetStatTypes(PlayerCategory playerCategory)
    {
        var type = playerCategory == PlayerCategory.PLAYER_CATEGORY_FIELDER ? TYPE.FIELDER : TYPE.PITCHER;
        foreach (var name in _listLabelChangerParserStatType) name.SetLabel((int)type);
    }
}

/// <summary>The five main ratings, each with a bar, in the colour of its band, and with what the card has gained.</summary>
public sealed class BigBackCardMainStatsWithLabel : BigBackCardRatings
{
    const float WholeBar = 120;

    [Node] List<Label> _listMainStat = [], _listPlusStat = [];
    [Node] List<KivColorChanger> _listColorChangerMainStat = [];
    [Node] List<Sprite> _listGauge = [];

    public override void SetInfo(PlayerCardInfo playerCardInfo)
    {
        var (player, statType) = (playerCardInfo.MyPlayer, GetStatTypeByMode(playerCardInfo.Mode));
        SetStatTypes(player.playerCategory);
        SetMainStats(player, statType);
        SetMainStatColors();
        SetPlusStats(player, statType);
    }

    void SetMainStats(Player player, StatType statType)
    {
        var stats = PlayerRatings.All(player, statType);
        foreach (var (label, stat) in _listMainStat.Zip(stats)) label.Text = $"{stat}";
        foreach (var (gauge, stat) in _listGauge.Zip(stats)) gauge.Fill = Math.Clamp(stat / WholeBar, 0, 1);
    }

    void SetMainStatColors()
    {
        for (int i = 0; i < _listColorChangerMainStat.Count; i++)
        {
            int band = GetStatColorIndex(_listMainStat[i].Text);
            _listColorChangerMainStat[i].SetColor(band);
            _listGauge[i].Colour = _listColorChangerMainStat[i].GetColor(band);
        }
    }

    /// <summary>0 below 70, then one more for each ten, up to 5.</summary>
    public static int GetStatColorIndex(string strStat) => PlayerRatings.BandOf(int.Parse(strStat));

    void SetPlusStats(Player player, StatType statType)
    {
        int[] gains = IsFielder(player)
            ? [player.GetContactUp(statType), player.GetPowerUp(statType), player.GetBattingEyeUp(statType), player.GetSpeedUp(statType), player.GetDfUp(statType)]
            : [player.GetMovementUp(statType), player.GetControlUp(statType), player.GetOslgUp(statType), player.GetMtUp(statType), player.GetStaminaUp(statType)];
        foreach (var (label, gain) in _listPlusStat.Zip(gains)) SetPlusStat(label, gain);
    }

    static void SetPlusStat(Label label, int value) => (label.Node.Active, label.Text) = (value > 0, $"(+{value})");
}

/// <summary>Three of the ratings, apart for opponents who throw or bat with the right and with the left.</summary>
public class BigBackCardSubStatsWithLabel : BigBackCardRatings
{
    [Node] List<Label> _listStat = [];

    public override void SetInfo(PlayerCardInfo playerCardInfo)
    {
        SetStatTypes(playerCardInfo.MyPlayer.playerCategory);
        SetStats(playerCardInfo.MyPlayer, GetStatTypeByMode(playerCardInfo.Mode));
    }

    void SetStats(Player p, StatType statType)
    {
        var (first, second, third) = IsFielder(p)
            ? (p.GetContactUp(statType), p.GetPowerUp(statType), p.GetBattingEyeUp(statType))
            : (p.GetMovementUp(statType), p.GetControlUp(statType), p.GetOslgUp(statType));
        int[] stats = IsFielder(p)
            ? [p.contactR + first, p.contactL + first, p.powerR + second, p.powerL + second, p.battingEyeR + third, p.battingEyeL + third]
            : [p.movementR + first, p.movementL + first, p.controlR + second, p.controlL + second, p.oslgR + third, p.oslgL + third];
        foreach (var (label, stat) in _listStat.Zip(stats)) label.Text = $"{stat}";
    }
}

public sealed class BigBackCardSubStatsWithLiveLabel : BigBackCardSubStatsWithLabel;
