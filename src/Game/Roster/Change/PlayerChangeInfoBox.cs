/*
 * Fills the detail box of one player: card, ratings, one figure from his record, skills, and
 * either his pitches or his defence grades with the batting hand. SetInfo drives it all and
 * returns early when nothing it compares has changed. The match type selects the ratings and
 * decides whether the figure is looked up or replaced by a dash.
 */
namespace Game;

/// <summary>What a picked player can do.</summary>
public sealed class PlayerChangeInfoBox : Component
{
    const string NoFigure = "-";
    /// <summary>
    /// Paired by index with m_listFielderDefense, so the order must match that list, which needs at
    /// least as many entries.
    /// </summary>
    static readonly DefPos[] places = [DefPos.DEF_POS_OF, DefPos.DEF_POS_SS, DefPos.DEF_POS_B2, DefPos.DEF_POS_B3, DefPos.DEF_POS_B1, DefPos.DEF_POS_C];
    static readonly string[] hands = ["r", "l", "s"];

    [Node] PlayerCardLarge m_playerCard = null!;
    [Node] KivSwitch m_switchType = null!;
    [Node] List<Label> m_listStat = [], m_listBallName = [];
    [Node] List<KivSpriteChanger> m_listFielderDefense = [], m_listPitcherBallGrade = [];
    [Node] KivSpriteChanger m_sprChangerHandType = null!;
    /// <summary>Two for a fielder, then two for a pitcher.</summary>
    [Node] List<TextureWidget> m_listSkill = [];
    (TeamPlayer?, int, string) shown;

    public void SetInfo(TeamPlayer? player, TeamRoster roster)
    {
        Node.Active = player is not null;
        if (player is null) return;
        var place = roster.GetRole(player.playerId);
        var now = (player, player.GetOverall(StatType.STAT_TYPE_NORMAL), place);
        // Same player, normal overall and role: what is drawn stays. A null player returns earlier
        // without touching shown, so hiding the box and bringing the same player back only makes
        // it visible again.
        if (shown == now) return;
        shown = now;
        bool isArena = GameData.Instance.CurrentMatchType == GameData.MATCH_TYPE.ARENA, isPitcher = player.playerCategory == PlayerCategory.PLAYER_CATEGORY_PITCHER;
        var type = isArena ? StatType.STAT_TYPE_ARENA : StatType.STAT_TYPE_NORMAL;
        m_playerCard.SetInfo(PlayerChangeSlot.Card(player, place));
        m_switchType.SetCase(isPitcher ? 1 : 0);
        ShowStats(PlayerRatings.All(player, type), isArena ? NoFigure : Figure(player, isPitcher));
        if (isPitcher) ShowPitches(player); else ShowDefence(player, type);
        // Both pairs get the same two skills: icons 0 and 2 take the first, 1 and 3 the second. A
        // missing skill arrives as null and hides its icon.
        for (int i = 0; i < m_listSkill.Count; i++) ShowSkill(m_listSkill[i], player.skills.ElementAtOrDefault(i % 2));
    }

    void ShowStats(int[] ratings, string figure)
    {
        for (int i = 0; i < m_listStat.Count; i++)
        {
            // Labels beyond the ratings show the figure in colour 0: with five ratings and six
            // labels, that is the last one.
            m_listStat[i].Text = i < ratings.Length ? ratings[i].ToString() : figure;
            m_listStat[i].Node.Get<KivColorChanger>()!.SetColor(i < ratings.Length ? GetStatColorIndex(ratings[i]) : 0);
        }
    }

    public static int GetStatColorIndex(int rating) => PlayerRatings.BandOf(rating);

    static string Figure(TeamPlayer player, bool isPitcher)
    {
        var record = GameContext.Instance.GetRoster().GetRecord(player.playerId, GameData.Instance.CurrentMatchType == GameData.MATCH_TYPE.LADDER);
        // A missing record or key counts as 0, shown as 0.00 for a pitcher and 0.000 for a
        // fielder.
        float figure = record?.floatValues.GetValueOrDefault(isPitcher ? "pitEra" : "batAvg") ?? 0;
        return isPitcher ? $"{figure:0.00}" : $"{figure:0.000}";
    }

    void ShowPitches(TeamPlayer player)
    {
        var balls = player.GetBalls().ToList();
        for (int i = 0; i < m_listBallName.Count; i++)
        {
            // Labels without a pitch are hidden and their grade sprite is set to null. Name and
            // grade share the index, so the grade list must be at least as long.
            m_listBallName[i].Node.Active = i < balls.Count;
            if (i < balls.Count) m_listBallName[i].Text = Texts.Of(KivUtils.GetBallsToLocalIdMapping(balls[i].Key));
            m_listPitcherBallGrade[i].SetSprite(i < balls.Count ? GradePicture(balls[i].Value) : null);
        }
    }

    void ShowDefence(TeamPlayer player, StatType type)
    {
        for (int i = 0; i < places.Length; i++) m_listFielderDefense[i].SetSprite(GradePicture(player.GetDfGrade(player.GetDfStat(places[i], type))));
        // A value outside the three hands gives null and no exception.
        m_sprChangerHandType.SetSprite(hands.ElementAtOrDefault((int)player.battingHand));
    }

    static string? GradePicture(string? grade) => string.IsNullOrEmpty(grade) ? null : grade.ToLowerInvariant();

    static void ShowSkill(TextureWidget icon, Skill? skill)
    {
        // The texture is set only for a visible icon, and visibility also guarantees that skill
        // isn't null.
        icon.Node.Active = !string.IsNullOrEmpty(skill?.imgPath);
        if (icon.Node.Active) KivUtils.SetTexture(skill!.imgPath, icon);
    }
}
