namespace Game;

/// <summary>A player's experience, growing from before the game to after it; the most valuable player's grows twice.</summary>
public sealed class LeaguePlayerExpListSlot : Component
{
    public delegate void Callback();

    const float Steps = 30, StepsPerSecond = 60;
    const float SecondsBefore = .5f, SecondsAfter = 1.5f, SecondsBeforeBonus = .4f;
    const string LevelUpSound = SoundPlayer.SOUND_LEVEL_UP, MvpSound = SoundPlayer.SOUND_MVP;

    [Node] KivSwitch m_switchChangerPos = null!;
    [Node] Label m_lbPlayerName = null!, m_lbLv = null!;
    [Node] Node m_sprMvp = null!, m_goLvUp = null!, m_goTexUp = null!, lit = null!;
    [Node] ClipPlayer m_animMvp = null!;
    [Node] PersonPhoto photo = null!;
    [Node] Sprite m_sprExpBar = null!;
    [Node] KivSpriteChanger m_changerExpBar = null!, m_changerLvUp = null!;
    SimplePlayer m_pPlayer = null!;
    PlayerExp m_pPlayerExp = null!;
    Callback? m_callback, risen;
    float m_plusValPerFrame = .002f, m_toExp;
    bool m_isChangeBar, m_isMvp, bMvpAning;

    int Gained => m_pPlayerExp.exp + m_pPlayerExp.gameExp;
    bool IsAtTop => m_pPlayerExp.nextExp <= 0 || m_pPlayerExp.lv >= m_pPlayerExp.maxLv + m_pPlayer.bonusMaxLv;

    /// <summary>The callback runs once, when all has been shown; the other one when he has a new level.</summary>
    public void SetActive(bool isActive, SimplePlayer? player = null, string position = "", PlayerExp? exp = null, bool isMvp = false, Callback? callback = null, Callback? risen = null)
    {
        Node.Active = isActive;
        this.risen = risen;
        if (isActive) SetInfo(player!, position, exp!, isMvp, callback);
    }

    public void SetInfo(SimplePlayer player, string position, PlayerExp exp, bool isMvp, Callback? callback)
    {
        StopRoutines();
        (m_pPlayer, m_pPlayerExp, m_isMvp, m_callback, m_isChangeBar, bMvpAning) = (player, exp, isMvp, callback, false, false);
        photo.SetInfo(player.imgPath);
        m_switchChangerPos.SetCase(position);
        m_lbPlayerName.Text = CardTexts.Name(player, true);
        m_lbLv.Text = exp.lv.ToString();
        m_sprMvp.Active = false;
        m_goTexUp.Active = exp.isUseBooster;
        if (exp.isUseBooster) m_changerExpBar.SetSprite("_2");
        m_changerLvUp.SetSprite(exp.isUseBooster ? "_2_2" : "_2");
        m_goLvUp.Active = lit.Active = exp.isLvUp;
        if (exp.isLvUp) risen?.Invoke(); else PrepareBar();
        startBarAnimation().Forget(this);
    }

    void PrepareBar()
    {
        float start = m_toExp = 1;
        if (!IsAtTop)
        {
            start = m_pPlayerExp.exp / (float)m_pPlayerExp.nextExp;
            m_toExp = Share(Gained);
        }
        m_plusValPerFrame = (m_toExp - start) / Steps;
        m_sprExpBar.Fill = start;
    }

    float Share(int exp) => Math.Min(exp / (float)m_pPlayerExp.nextExp, 1);

    async Task startBarAnimation()
    {
        await Seconds(SecondsBefore);
        m_isChangeBar = true;
    }

    protected override void OnUpdate()
    {
        if (!m_isChangeBar) return;
        if (m_sprExpBar.Fill >= m_toExp || m_plusValPerFrame <= 0)
        {
            m_isChangeBar = false;
            if (bMvpAning) onMvpProgressBarFinished(); else finishBarAnimation().Forget(this);
            return;
        }
        m_sprExpBar.Fill = Math.Min(m_sprExpBar.Fill + m_plusValPerFrame * StepsPerSecond * Stage.Current.Delta, m_toExp);
        if (m_sprExpBar.Fill >= 1 && Gained >= m_pPlayerExp.nextExp && !m_goLvUp.Active)
        {
            SoundPlayer.Instance.Play(LevelUpSound, noDupli: true);
            setLvUp(false);
        }
    }

    async Task finishBarAnimation()
    {
        if (m_isMvp)
        {
            m_sprMvp.Active = true;
            SoundPlayer.Instance.Play(MvpSound, 1);
            m_animMvp.Play();
        }
        await Seconds(SecondsAfter);
        onProgressBarFinished();
    }

    void onProgressBarFinished()
    {
        if (IsAtTop) m_callback?.Invoke();
        else if (Gained >= m_pPlayerExp.nextExp) LevelUp().Forget(this);
        else if (m_isMvp) startMvpBarAnimation().Forget(this);
        else m_callback?.Invoke();
    }

    async Task startMvpBarAnimation()
    {
        float before = m_toExp;
        m_toExp = Share(Gained + m_pPlayerExp.momExp);
        m_plusValPerFrame = (m_toExp - before) / Steps;
        await Seconds(SecondsBeforeBonus);
        m_isChangeBar = bMvpAning = true;
    }

    void onMvpProgressBarFinished()
    {
        if (Gained + m_pPlayerExp.momExp < m_pPlayerExp.nextExp) m_callback?.Invoke();
        else LevelUp().Forget(this);
    }

    // Whoever rises only now, such as by the bonus, is seen as long as the others.
    async Task LevelUp()
    {
        if (!m_goLvUp.Active)
        {
            SoundPlayer.Instance.Play(LevelUpSound, noDupli: true);
            setLvUp(false);
            await Seconds(SecondsAfter);
        }
        setLvUp(true);
    }

    void setLvUp(bool bCallback)
    {
        m_goLvUp.Active = lit.Active = true;
        m_lbLv.Text = (m_pPlayerExp.lv + 1).ToString();
        risen?.Invoke();
        if (bCallback) m_callback?.Invoke();
    }
}
