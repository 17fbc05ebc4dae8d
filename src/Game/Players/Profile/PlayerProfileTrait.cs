namespace Game;

/// <summary>The fourth page: records that he has earned. Who holds awards has a tab for them.</summary>
public sealed class PlayerProfileTrait : ProfilePage
{
    [Node] KivSwitch m_switchTrait = null!;
    [Node] PlayerProfileNormalTrait m_normalTrait = null!, m_awardTrait = null!;

    protected override void Draw()
    {
        bool hasAwards = Card.GetRecordList().Exists(t => t.IsAward());
        m_switchTrait.SetCase(hasAwards ? "awardPlayer" : "normalPlayer");
        (hasAwards ? m_awardTrait : m_normalTrait).SetInfo(Layer);
    }
}
