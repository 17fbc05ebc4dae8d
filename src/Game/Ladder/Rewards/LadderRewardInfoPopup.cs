namespace Game;

/// <summary>What each rank earns.</summary>
public class LadderRewardInfoPopup : UIPopup
{
    [Node] LadderRewardInfoSlot m_goLadderRewardInfoSlot = null!;
    protected readonly List<RewardInfoLadder> m_listRewardInfo = [];
    readonly List<LadderRewardInfoSlot> m_listRewardInfoSlot = [];

    public void GenerateSlotList() => Rows.Fill(m_listRewardInfoSlot, m_goLadderRewardInfoSlot, m_listRewardInfo.Index(), (slot, place) => slot.SetInfo(place.Item, place.Index));
}

/// <summary>What each place of a ladder group earns at the end of the season: a picture, if the server has one for the class, else place by place.</summary>
public sealed class LadderRewardInfoPopup_ver2 : LadderRewardInfoPopup
{
    const int NewestPicture = 7;

    [Node] KivSwitch _switchClassType = null!;
    [Node] List<KivLabelParser> _listLbClassName = [];
    [Node] TextureWidget _texReward = null!;

    public static void create(LadderGroup group, int version, bool isAccumulate) => Open<LadderRewardInfoPopup_ver2>("LadderRewardInfoPopup_ver2", isAccumulate).SetInfo(group, version);

    void SetInfo(LadderGroup group, int version)
    {
        group.ShowName(_switchClassType, _listLbClassName);
        var letter = group.GetStrClass() is "S" or "R" ? group.GetStrClass() : "A";
        KivUtils.SetTexture($"l_reward_{letter}_v{Math.Min(version, NewestPicture)}", _texReward, TEXTURE_TYPE.HELP);
        if (_texReward.Texture is { } picture)
        {
            float scale = Math.Min(_texReward.Width / (float)picture.Width, _texReward.Height / (float)picture.Height);
            _texReward.Node.SetSize(picture.Width * scale, picture.Height * scale);
        }
        else KivUtils.SetRewardLadder(group.rewardDescr, m_listRewardInfo);
        GenerateSlotList();
    }

    /// <summary>For previews: a group.</summary>
    public void ShowSample(JsonNode data) => SetInfo(new LadderGroup(data), NewestPicture);
}

/// <summary>A rank and its reward: pictures of the goods, or what else the text says in one line or two.</summary>
public sealed class LadderRewardInfoSlot : Component
{
    const int Metals = 3;

    [Node] KivRichLabel m_lbRank = null!, m_lbReward = null!;
    [Node] KivSwitch m_switchPlace = null!;
    [Node] Node m_goPrize = null!;
    readonly List<KivRewardItem> m_prizes = [];

    public void SetInfo(RewardInfoLadder info, int place)
    {
        var goods = info.Goods();
        m_switchPlace.SetCase(place < Metals ? $"{place + 1}" : "rest");
        m_lbRank.Show(info.rank);
        m_lbReward.Show(goods.Count > 0 ? "" : info.reward);
        Rows.Fill(m_prizes, m_goPrize, goods, (prize, good) => prize.SetInfo(good));
    }
}
