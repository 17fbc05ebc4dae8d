namespace Game;

/// <summary>A player's sheet on the board.</summary>
public sealed class ScoutReportSlot : Component
{
    const int Strong = 69;

    [Node] KivSpriteChanger m_spriteChangerBg = null!, m_sprOverall = null!;
    [Node] KivLogoChanger m_spriteBadge = null!, m_spriteBadgeShadow = null!;
    [Node] PersonPhoto m_photo = null!;
    [Node] Label m_lbOverall = null!, m_playerNameChanger = null!, m_lbPos = null!, m_lbKind = null!;
    [Node] Node m_goWish = null!, m_spriteHave = null!, m_goSelect = null!;
    Player player = null!;

    public bool HasAppeared { get; private set; }

    public void SetInfo(SrPlayer found)
    {
        player = found.player;
        int overall = player.GetOverall(StatType.STAT_TYPE_NATIVE);
        m_spriteChangerBg.SetSprite(player.playerType.ToString().ToLowerInvariant());
        m_spriteBadge.SetInfo(player.teamCode);
        m_spriteBadgeShadow.SetInfo(player.teamCode);
        m_photo.SetInfo(player.imgPath);
        m_lbOverall.Text = $"{overall}";
        m_sprOverall.SetSprite($"{Player.GetCost(overall)}");
        m_playerNameChanger.Text = PlayerUtils.getLastName(player.name);
        (m_lbPos.Text, m_lbKind.Text) = (CardTexts.Position(player.GetPosStr()), CardTexts.Kind(player));
        (m_goWish.Active, m_spriteHave.Active) = (found.isWish, found.isOwned);
        ActiveSelect(false);
    }

    public void ActiveSelect(bool isSelected) => m_goSelect.Active = isSelected;
    void OnClickSlot() => Node.GetAbove<ScoutReportLayer>()!.OnSelectSlot(this);

    public void Hide() => Node.LocalScale = default;

    public void ShowAtOnce()
    {
        Node.Get<ClipPlayer>()!.Reset();
        Node.LocalScale = Vector3.One;
    }

    /// <summary>The better he is, the longer it takes.</summary>
    public void PlayAppearAnim(bool isSpecial)
    {
        Node.LocalScale = Vector3.One;
        bool isRare = player.playerType != PlayerType.NORMAL && (player.playerType == PlayerType.SEASON || player.GetOverall(StatType.STAT_TYPE_NATIVE) > Strong);
        PlaySoundPlayerType();
        if (isRare) VibrationPlayer.Instance.PlayVibration(0);
        Node.Get<ClipPlayer>()!.Play("scoutReportSlotEffect_" + (isSpecial && player.playerType != PlayerType.NORMAL ? "transform_special" : isRare ? "special" : "normal"));
    }

    /// <summary>What a player of his kind sounds like.</summary>
    public void PlaySoundPlayerType() => SoundPlayer.Instance.Play(player.playerType switch
    {
        PlayerType.NORMAL => SoundPlayer.SOUND_REPORT_NORMAL,
        PlayerType.MONSTER or PlayerType.ULTIMATE => SoundPlayer.SOUND_REPORT_RARE,
        _ => SoundPlayer.SOUND_REPORT_SPECIAL,
    });

    [FromClip] public void ShowNextSlot() => HasAppeared = true;
}
