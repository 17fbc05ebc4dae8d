namespace Game;

/// <summary>A sponsor of the ballpark presents himself for some seconds. Who closes before the end goes without the reward.</summary>
public sealed class AdPopup : ModulePopup
{
    const float Length = 8;                     // seconds
    const int Sponsors = 3;

    [Node] KivSwitch m_switchSponsor = null!, m_switchEnd = null!;
    [Node] Sprite m_bar = null!;
    [Node] Label m_lbTime = null!;
    float m_time;
    int m_left = -1;

    public static void Create(Action<bool> closed) => Open<AdPopup>(nameof(AdPopup), closed);

    protected override void OnStart() => m_switchSponsor.SetCase($"{Stage.Current.Random.Next(Sponsors)}");

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (m_left == 0) return;
        m_time += Stage.Current.RealDelta;
        m_bar.Fill = Math.Min(1, m_time / Length);
        int left = (int)MathF.Ceiling(Math.Max(0, Length - m_time));
        if (left == m_left) return;
        m_lbTime.Text = $"{m_left = left}";
        m_switchEnd.SetCase(left == 0 ? "over" : "running");
    }

    // The reward belongs to who has seen all, whichever way he leaves.
    public override void onCloseClick()
    {
        if (m_left == 0) OnClickAccept(); else base.onCloseClick();
    }

    public override void onBackBtnClick() => onCloseClick();
}
