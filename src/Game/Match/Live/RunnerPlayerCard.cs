namespace Game;

/// <summary>A runner on the field, who walks from base to base. Base 0 is home plate at the start, 4 at the end.</summary>
public sealed class RunnerPlayerCard : Component
{
    [Node] PersonPhoto m_texPlayerImage = null!;
    [Node] Label m_lbName = null!;
    Player m_pPlayer = null!;
    int m_base, m_aniSpeed, m_toBase;
    bool m_bWaitBatterMoveFinished;

    public void SetInfo(Player player)
    {
        (m_pPlayer, m_base, m_bWaitBatterMoveFinished) = (player, 0, false);
        m_lbName.Text = PlayerUtils.getLastName(player.name);
        SetPlayerImage();
    }

    public void SetPlayerImage()
    {
        if (m_pPlayer.imgPath != "") m_texPlayerImage.SetInfo(m_pPlayer.imgPath);
    }

    public void move(int toBase)
    {
        m_toBase = toBase;
        applyAction(m_base, toBase == m_base ? m_base : m_base + 1);
    }

    public void applyAction(int from, int to)
    {
        var legs = Node.Get<ClipPlayer>()!;
        KivUtils.setAnimationSpeed(legs);
        legs.Play($"RUN_{from}_{to}");
    }

    [FromClip] public void moveFinished()
    {
        if (m_base < m_toBase) m_base++;
        if (m_base != m_toBase)
        {
            applyAction(m_base, m_base + 1);
            return;
        }
        if (m_base == 0) Node.Get<ClipPlayer>()!.Enabled = false;
        Report();
    }

    void Report()
    {
        if (LiveMentEngine.Instance is var engine && engine != null) engine.setRunnerFinished(m_toBase, m_pPlayer.playerId);
    }

    /// <summary>For previews: there already.</summary>
    internal void Arrive()
    {
        if (m_base == m_toBase) return;
        applyAction(m_toBase - 1, m_base = m_toBase);
        var legs = Node.Get<ClipPlayer>()!;
        legs.Time = legs.Now!.Length;
        Report();
    }

    public void setPlayer(Player player) => m_pPlayer = player;
    public Player getPlayer() => m_pPlayer;
    public void setBase(int @base) => m_base = @base;
    public int getBase() => m_base;
    public void setAniSpeed(int speed) => m_aniSpeed = speed;
    public int getAniSpeed() => m_aniSpeed;
    public void setWaitForBatterMoveFinisehd(bool bWait) => m_bWaitBatterMoveFinished = bWait;
}
