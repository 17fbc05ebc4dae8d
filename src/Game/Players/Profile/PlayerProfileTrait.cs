namespace Game;

/// <summary>The fourth page: records that he has earned. Who holds awards has a tab for them.</summary>
public sealed class PlayerProfileTrait : ProfilePage
{
    [Node] KivSwitch m_switchTrait = null!;
    [Node] PlayerProfileNormalTrait m_normalTrait = null!, m_awardTrait = null!;

    bool HasAwards => Card.GetRecordList().Exists(t => t.IsAward());
    PlayerProfileNormalTrait Shown => HasAwards ? m_awardTrait : m_normalTrait;

    protected override void Draw()
    {
        m_switchTrait.SetCase(HasAwards ? "awardPlayer" : "normalPlayer");
        Shown.SetInfo(Layer);
    }

    /// <summary>The club has other record items than before; the chosen record stays.</summary>
    public void ShowItems() => Shown.Fill();
}
