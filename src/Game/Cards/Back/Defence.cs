namespace Game;

/// <summary>The hands; below them where a fielder can play and how well, or what a pitcher throws.</summary>
public class BigBackCardDefenseInfoWithSwitch : BigBackCardRatings
{
    [Node] Label _lbHandType = null!;
    [Node] KivLabelChangerParser _labelChangerParserHandType = null!;
    [Node] KivSwitch _switchDefense = null!;
    [Node] List<KivSpriteChanger> _listSpriteChangerFielderGrade = [];
    [Node] List<Label> _listLabelPitcherBallType = [];
    [Node] List<KivSpriteChanger> _listSpriteChangerPitcherBallGrade = [];

    public override void SetInfo(PlayerCardInfo playerCardInfo)
    {
        SetHandType(playerCardInfo.MyPlayer);
        SetDefenseInfo(playerCardInfo.MyPlayer, GetStatTypeByMode(playerCardInfo.Mode));
    }

    void SetHandType(Player player) => _lbHandType.Text = $"({player.GetHandFromParser(_labelChangerParserHandType)})";

    void SetDefenseInfo(Player player, StatType statType)
    {
        if (player.playerCategory == PlayerCategory.PLAYER_CATEGORY_FIELDER)
        {
            _switchDefense.SetCase(nameof(TYPE.FIELDER));
            for (var pos = DefPos.DEF_POS_C; pos <= DefPos.DEF_POS_OF; pos++)
                _listSpriteChangerFielderGrade[(int)pos].SetSprite(player.GetDfGrade(player.GetDfStat(pos, statType)));
        }
        else if (player.playerCategory == PlayerCategory.PLAYER_CATEGORY_PITCHER)
        {
            _switchDefense.SetCase(nameof(TYPE.PITCHER));
            SetBalls(player);
        }
    }

    // A pitch without a name takes no row. Who throws more than there are rows shows his first ones.
    void SetBalls(Player player)
    {
        int row = 0, rows = _listSpriteChangerPitcherBallGrade.Count;
        foreach (var (pitch, grade) in player.GetBalls())
        {
            if (row == rows) break;
            var id = KivUtils.GetBallsToLocalIdMapping(pitch);
            if (id == "") continue;
            if (DataParser.Instance.GetStringData(id) is null)
            {
                LegacyLog.LogError($"*** PlayerCardBigBack.GetStringData({id}) == null");
                continue;
            }
            _listLabelPitcherBallType[row].Node.Active = true;
            _listLabelPitcherBallType[row].Text = Texts.Of(id);
            _listSpriteChangerPitcherBallGrade[row].SetSprite(grade == "" ? null : grade.ToLowerInvariant());
            row++;
        }
        for (; row < rows; row++)
        {
            _listLabelPitcherBallType[row].Node.Active = false;
            _listSpriteChangerPitcherBallGrade[row].SetSprite(null);
        }
    }
}

public sealed class BigBackCardDefenseInfoWithLiveSwitch : BigBackCardDefenseInfoWithSwitch;
