namespace Game;

/// <summary>Holds a clip on its first picture until the hitch of opening a screen is over, then plays it no faster than allowed.</summary>
public sealed class KivAnimationSpeed : Component
{
    enum Step { Idle, FirstFrame, CatchingUp, Running }

    ClipPlayer? m_anim;
    public float m_fMaxSpeed = 1;
    public bool m_bAutoStart;
    float sp;
    string m_aniName = "";
    Step m_iStep;
    double m_fStartTime;
    float m_fPlusTime;                          // what is left of the hitch

    protected override void OnAuthor() => Take();
    protected override void OnCreate() => Take();

    void Take()
    {
        if (m_anim == null) m_anim = Node.Get<ClipPlayer>();
        if (m_anim != null && m_anim.TakeAuto() is not null) m_bAutoStart = true;
    }

    protected override void OnStart()
    {
        if (m_bAutoStart && m_iStep == Step.Idle) InitSet();
    }

    /// <summary>The first clip, or the one of that name.</summary>
    public void Play(string aniName = "")
    {
        m_aniName = aniName;
        InitSet();
    }

    public void InitSet()
    {
        (m_fStartTime, m_fPlusTime) = (Stage.Current.Time, 0);
        if (m_anim == null) return;
        Begin();
        SetSpeed(0);
        m_iStep = Step.FirstFrame;
    }

    protected override void OnUpdate()
    {
        if (m_anim == null) return;
        if (m_iStep == Step.FirstFrame)
        {
            m_fPlusTime += (float)(Stage.Current.Time - m_fStartTime);
            m_iStep = Step.CatchingUp;
        }
        else if (m_iStep == Step.CatchingUp) CatchUp();
    }

    // The longer the hitch, the more frames stand still.
    void CatchUp()
    {
        if (m_fPlusTime <= 0)
        {
            SetSpeed(m_fMaxSpeed);
            m_iStep = Step.Running;
            return;
        }
        float speed = m_fMaxSpeed - m_fPlusTime;
        m_fPlusTime = speed < 0 ? m_fPlusTime - m_fMaxSpeed - Stage.Current.Delta : 0;
        SetSpeed(Math.Clamp(speed, 0, m_fMaxSpeed));
    }

    void Begin() => m_anim!.Play(m_aniName == "" ? null : m_aniName);

    void SetSpeed(float speed) => m_anim!.Speed = sp = speed;
}
