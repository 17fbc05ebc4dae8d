namespace Game;

/// <summary>Another copy of a card that the club has: the two cards become one that is better.</summary>
public abstract class PlayerGetPopup_Result_Merged : PlayerGetPopup_Result
{
    const float Strike = 2.5f;                  // seconds until the two cards meet

    [Node] KivRefPrefab m_refNewPlayer = null!, m_refOldPlayer = null!, m_refCombinedPlayer = null!, m_refFinalPlayer = null!;
    [Node] KivSwitch m_switchIsClassicPlayer = null!;
    [Node] KivSpriteChanger m_sprChangerUpgradeDefaultCnt = null!, m_sprChangerUpgradeClassicCnt = null!, m_sprChangerUpgradePreviewCnt = null!;
    [Node] Node m_goEffect = null!;
    PlayerCardBig? m_playerCardBigOld, m_playerCardBigNew, m_playerCardBigCombined, m_playerCardBigFinal;
    protected TeamPlayer _newPlayer = null!;

    protected override bool CanLeave => !m_goEffect.Active;

    protected override void OnCreate()
    {
        base.OnCreate();
        Take(m_refOldPlayer, card => m_playerCardBigOld = card);
        Take(m_refNewPlayer, card => m_playerCardBigNew = card);
        Take(m_refCombinedPlayer, card => m_playerCardBigCombined = card);
        Take(m_refFinalPlayer, card =>
        {
            m_playerCardBigFinal = card;
            card.StampFront(m_switchIsClassicPlayer.Node);
        });
        m_sprChangerUpgradeDefaultCnt.SetSprite(null);
        m_sprChangerUpgradeClassicCnt.SetSprite(null);
    }

    /// <summary>The sound of an upgrade, which strikes with the meeting of the cards.</summary>
    public static string SoundOf(int upgradeCnt) => upgradeCnt switch { 4 => SoundPlayer.SOUND_UPGRADE_4, 5 => SoundPlayer.SOUND_UPGRADE_5, _ => SoundPlayer.SOUND_UPGRADE };
    /// <summary>The blow alone, where the better card is there at once.</summary>
    public static string BlowOf(int upgradeCnt) => upgradeCnt switch { 4 => SoundPlayer.SOUND_PACK_UPGRADE_4, 5 => SoundPlayer.SOUND_PACK_UPGRADE_5, _ => SoundPlayer.SOUND_PACK_UPGRADE };

    protected void Fill(bool isOriLock, TeamPlayer oldPlayer, Player player, TeamPlayer newPlayer, int upgradeCnt)
    {
        _newPlayer = newPlayer;
        SoundPlayer.Instance.Play(SoundOf(upgradeCnt));
        VibrationPlayer.Instance.PlayVibration(Strike);
        if (m_show != null) m_show.SetInfo(player);
        foreach (var (card, shown) in new[] { (m_playerCardBigOld, oldPlayer), (m_playerCardBigNew, player), (m_playerCardBigCombined, oldPlayer), (m_playerCardBigFinal, InTeam(newPlayer)) })
            card!.SetInfo(Info(shown, PlayerCardBig.BIG_PLAYER_CARD_MODE_NATIVE, isEffectVisible: false, isTouchable: card == m_playerCardBigFinal));
        m_toggleLock!.SetState(isOriLock);
        HideLockOfCorePlayer(player);
        m_switchIsClassicPlayer.SetCase(Kind(newPlayer.playerType));
        CountOf(newPlayer.playerType).SetSprite($"{upgradeCnt}");
        PlayInNextFrame();
        ShowExtras(player, newPlayer, TraitUtils.RecordActiveType.OwnedOnly);
    }

    protected virtual string Kind(PlayerType type) => type switch { PlayerType.PREVIEW => "preview", PlayerType.CLASSIC => "classic", _ => "default" };

    protected virtual KivSpriteChanger CountOf(PlayerType type) => type switch
    {
        PlayerType.PREVIEW => m_sprChangerUpgradePreviewCnt,
        PlayerType.CLASSIC => m_sprChangerUpgradeClassicCnt,
        _ => m_sprChangerUpgradeDefaultCnt,
    };

    [FromClip] public void OnHideOhterCard()
    {
        foreach (var holder in new[] { m_refOldPlayer, m_refNewPlayer, m_refCombinedPlayer }) holder.Node.Active = false;
        m_goEffect.Active = false;
    }

    [FromClip] public void OnHideUpgrade() => m_playerCardBigCombined!.HideUpgrade();
}
