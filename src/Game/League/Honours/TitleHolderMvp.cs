namespace Game;

/// <summary>The last page of the titles: the most valuable player.</summary>
public sealed class TitleHolderMvp : Component
{
    [Node] KivRefPrefab m_refCard = null!;
    [Node] KivLogoChanger m_logoChangerTeamLogo = null!;
    [Node] Label m_lbTeamName = null!;
    [Node] List<Label> m_lbTitle = [], m_lbRecord = [];
    PlayerCardBig? m_playerCardBig;

    protected override void OnCreate() => m_refCard.OnCreate += OnCreateBigPlayerCard;

    void OnCreateBigPlayerCard(Node card) => m_playerCardBig = card.Get<PlayerCardBig>();

    public void SetInfo(Mvp mvp)
    {
        if (m_playerCardBig != null) m_playerCardBig.SetInfo(new(mvp.player, CardMode.All, 0, false, true));
        m_lbTeamName.Text = mvp.teamName;
        m_logoChangerTeamLogo.SetInfo(mvp.badgeCode);
        ShowRecords(mvp.records, m_lbTitle, m_lbRecord);
        OffManager.Instance.AddFun(ShowAnim);
    }

    /// <summary>A line each; what is left over is hidden.</summary>
    public static void ShowRecords(List<MvpRecord> records, List<Label> titles, List<Label> values)
    {
        for (int k = 0; k < titles.Count; k++)
        {
            titles[k].Node.Active = values[k].Node.Active = k < records.Count;
            if (k >= records.Count) continue;
            var (type, value) = (records[k].recordType, records[k].recordStr);
            titles[k].Text = KivUtils.GetRecordsTitleLocalMapping(type);
            values[k].Text = KivUtils.IsDeleteZero(type) ? KivUtils.GetStringRecordDeleteZero(value) : value;
        }
    }

    void ShowAnim(OffManager.Parameter? _)
    {
        foreach (var clips in Node.All<ClipPlayer>()) clips.Play();
    }
}
