namespace Game;

/// <summary>The man of the match and what he did.</summary>
public sealed class GameFinishMvp : Component
{
    const int Batting = 0, Pitching = 1;

    [Node] KivLogoChanger m_logoChangerTeamLogo = null!;
    [Node] Label m_lbTeamName = null!, m_lbHit = null!, m_lbHr = null!, m_lbRbi = null!;
    [Node] KivLabelChangerParser m_labelChangerHitName = null!, m_labelChangerHrName = null!, m_labelChangerRbiName = null!;
    [Node] KivRefPrefab m_refCard = null!;
    PlayerCardLarge? m_largePlayerCard;
    KivAnimationSpeed m_ani = null!;
    SimplePlayer? _player;

    public bool HasPlayer => _player is not null;

    protected override void OnCreate()
    {
        m_ani = Node.Get<KivAnimationSpeed>()!;
        m_refCard.OnCreate += onCreateLargePlayerCard;
    }

    public void onCreateLargePlayerCard(Node card) => m_largePlayerCard = card.Get<PlayerCardLarge>();

    public void SetInfo(GameResultHeader game)
    {
        var (team, side) = game.awayScore >= game.homeScore ? (game.awayTeam, game.away) : (game.homeTeam, game.home);
        m_logoChangerTeamLogo.SetInfo(team.badgeCode!);
        m_lbTeamName.Text = team.teamName!;
        _player = side.players.GetValueOrDefault(game.momPlayerId);
        if (_player is null || !side.gameRecords.TryGetValue(game.momPlayerId, out var record))
        {
            _player = null;
            Node.Active = false;
            return;
        }
        if (_player.playerCategory == PlayerCategory.PLAYER_CATEGORY_FIELDER) Fill(Batting, $"{record.batHit}", $"{record.batHr}", $"{record.batRbi}");
        else Fill(Pitching, InningsOf(record), $"{record.pitR}", $"{record.pitK}");
    }

    /// <summary>"2.1" stands for two innings and one out.</summary>
    public static string InningsOf(PlayerGameRecord record) => record.pitIp % 3 == 0 ? $"{record.pitIp / 3}" : $"{record.pitIp / 3}.{record.pitIp % 3}";

    void Fill(int kind, string first, string second, string third)
    {
        foreach (var caption in new[] { m_labelChangerHitName, m_labelChangerHrName, m_labelChangerRbiName }) caption.SetLabel(kind);
        (m_lbHit.Text, m_lbHr.Text, m_lbRbi.Text) = (first, second, third);
    }

    public void PlayAnimation()
    {
        SoundPlayer.Instance.Play(SoundPlayer.SOUND_MVP);
        if (m_largePlayerCard != null) m_largePlayerCard.SetInfo(new(_player!, PlayerCardLarge.LARGE_PLAYER_CARD_MODE_LIVE));
        KivUtils.setKivAnimationMaxSpeed(m_ani);
        m_ani.Play("gameFinish_mvp");
    }
}
