namespace Game;

// Which reveal and which result a card gets.
public sealed partial class PlayerGetPopup
{
    const string NewCard = SoundPlayer.SOUND_NEW_CARD, Champions = SoundPlayer.SOUND_CHAMPIONS_CARD;
    const float Late = .5f;
    string? ahead;

    public void ShowAppear()
    {
        whenOnTop = ShowResult;
        switch (m_appear)
        {
            case PlayerGetAppear.PLAYER_GET_APPEAR_SIMPLE: InitForAppearSimple(Current); break;
            case PlayerGetAppear.PLAYER_GET_APPEAR_NORMAL: InitForAppearNormal(Current); break;
            case PlayerGetAppear.PLAYER_GET_APPEAR_SPECIAL: InitForAppearSpecial(Current); break;
            case PlayerGetAppear.PLAYER_GET_APPEAR_CHAMP: InitForAppearChamp(Current); break;
            case PlayerGetAppear.PLAYER_GET_APPEAR_MIGRATION: InitForAppearMigration(Current); break;
            case PlayerGetAppear.PLAYER_GET_APPEAR_PREVIEW: InitForAppearPreview(Current); break;
            case PlayerGetAppear.PLAYER_GET_APPEAR_FA_MIGRATION: InitForAppearFa(Current); break;
        }
    }

    void InitForAppearSimple(PlayerGet playerGet) => Reveal("simple", playerGet.player, NewCard, Late);
    void InitForAppearNormal(PlayerGet playerGet) => Reveal("normal", playerGet.player, NewCard);
    void InitForAppearChamp(PlayerGet playerGet) => Reveal("champ", playerGet.player, Champions);
    void InitForAppearMigration(PlayerGet playerGet) => Reveal("ace", playerGet.newPlayer);
    void InitForAppearPreview(PlayerGet playerGet) => Reveal("live", playerGet.player, NewCard, Late);
    void InitForAppearFa(PlayerGet playerGet) => Reveal("simple_FA", playerGet.newPlayer, NewCard, Late);

    void InitForAppearSpecial(PlayerGet playerGet)
    {
        var type = playerGet.player!.playerType;
        LegacyLog.LogWarning("InitForAppearSpecial :" + type);
        if (type == PlayerType.NORMAL && Pack is not (null or PlayerGetPopup_Appear.NoPack))
        {
            InitForAppearSimple(playerGet);         // he comes out of the pack that was opened, too
            return;
        }
        if (type == PlayerType.FRANCHISE) VibrationPlayer.Instance.PlayVibration(1);
        Reveal(type switch
        {
            PlayerType.MONSTER => "monster",
            PlayerType.ACE or PlayerType.FRANCHISE => "ace",
            PlayerType.PREVIEW => "live",
            PlayerType.CLASSIC => "classic",
            PlayerType.ULTIMATE => "ultimate",
            PlayerType.NORMAL => "normal",
            _ => "special_3",
        }, playerGet.player);
    }

    string? Pack => _packagePlayer as string ?? Current.pack;

    void Reveal(string kind, Player? player, string? sound = null, float delay = 0)
    {
        if (sound is not null) SoundPlayer.Instance.Play(sound, delay);
        PlayerGetPopup_Appear.create("playerGetPopup_appear_" + kind, player!, ShowResult, true, Pack);
        ReadAhead("playerGetPopup_result_" + Current.type switch
        {
            PlayerGet.PLAYER_GET_TYPE_UPGRADE => "upgrade",
            PlayerGet.PLAYER_GET_TYPE_MAXLEVELUP => "maxLvUp",
            PlayerGet.PLAYER_GET_TYPE_REFUND => "refund",
            PlayerGet.PLAYER_GET_TYPE_MIGRATION => "migration",
            PlayerGet.PLAYER_GET_TYPE_NEW when Current.isWish => "wish",
            _ => "new",
        });
    }

    // The result is read while the reveal plays. What nobody has opened then is given back.
    void ReadAhead(string? name)
    {
        if (ahead is not null && AssetLoader.Instance.IsCached(ahead))
        {
            AssetLoader.Instance.LoadFromFile(ahead);
            AssetLoader.Instance.UnloadAssetBundle(ContentLayout.BundleFor(ahead));
        }
        ahead = name;
        if (name is not null) AssetLoader.Instance.CacheFromFile(name);
    }

    void InitForResultNew(PlayerGet playerGet)
    {
        m_bOriLock = m_bLock = playerGet.isWish || playerGet.newPlayer is { isLock: true };
        if (playerGet.isWish) PlayerGetPopup_Result_Wish.create(OnOkBtnHandler, OnLockBtnClick, playerGet.player!, playerGet.newPlayer, true);
        else PlayerGetPopup_Result_New.create(OnOkBtnHandler, OnLockBtnClick, playerGet.player!, playerGet.newPlayer, TraitUtils.RecordActiveType.NoShow, true, true, m_playerGets.Select(g => g.newPlayer).OfType<TeamPlayer>(), playerGet.isCollection);
    }

    void InitForResultUpgrade(PlayerGet playerGet)
    {
        var card = playerGet.newPlayer!;
        m_bOriLock = m_bLock = card.isLock;
        PlayerGetPopup_Result_Upgrade.create(OnOkBtnHandler, OnLockBtnClick, m_bOriLock, playerGet.oldPlayer!, playerGet.player!, card, card.upgradeCnt,
            GameConstant.GetUpgradeStat(card.playerType), true);
    }

    void InitForResultMaxLevelUp(PlayerGet playerGet)
    {
        var card = playerGet.newPlayer!;
        m_bOriLock = m_bLock = card.isLock;
        PlayerGetPopup_Result_MaxLevelUp.create(OnOkBtnHandler, OnLockBtnClick, m_bOriLock, playerGet.oldPlayer!, playerGet.player!, card, card.upgradeCnt,
            GameConstant.GetUpgradeStat(card.playerType), true);
    }

    void InitForResultRefund(PlayerGet playerGet)
    {
        m_bOriLock = m_bLock = false;
        bool isItem = playerGet.imgPath != ""
            && playerGet.player!.playerType is PlayerType.MONSTER or PlayerType.FRANCHISE or PlayerType.CLASSIC or PlayerType.ULTIMATE;
        PlayerGetPopup_Result_Refund.create(OnOkBtnHandler, playerGet.player!, playerGet.refundAp, OnRefundFinished, isItem, isItem ? playerGet.imgPath : "", playerGet.itemCnt, true);
    }

    // Who comes over keeps his lock.
    void InitForResultMigration(PlayerGet playerGet)
    {
        m_bOriLock = m_bLock = playerGet.newPlayer!.isLock;
        PlayerGetPopup_Result_Migration.create(OnOkBtnHandler, OnLockBtnClick, playerGet.newPlayer!, true);
    }

    void InitForResultFaMigration(PlayerGet playerGet)
    {
        m_bOriLock = m_bLock = playerGet.newPlayer!.isLock;
        PlayerGetPopup_Result_New.create(OnOkBtnHandler, OnLockBtnClick, playerGet.newPlayer!, playerGet.newPlayer, TraitUtils.RecordActiveType.OwnedOnly, true, true);
        StartFaFirewarkEffectPopup();
    }

    void StartFaFirewarkEffectPopup() => OffManager.Instance.AddFun(_ =>
    {
        if (this != null) FAFirewarkEffectPopup.create(true, false);
    });
}
