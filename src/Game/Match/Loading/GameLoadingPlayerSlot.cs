namespace Game;

/// <summary>A player of the line-up while a game loads.</summary>
public sealed class GameLoadingPlayerSlot : Component
{
    [Node] PlayerNameChanger _playerNameChanger = null!;
    [Node] KivSwitch m_switchBGType = null!, m_switchNumType = null!, m_switchChangePosition = null!;
    [Node] KivSpriteChanger m_sprChangerDefaultNo = null!, m_sprChangerClassicNo = null!;

    public void SetInfo(FirstPlayer player, int number)
    {
        bool isPitcher = player.pos == PosPlayerId.STRING_POSITION_P, isClassic = player.playerType == PlayerType.CLASSIC;
        m_switchNumType.SetCase(isClassic ? "classic" : "default");
        (isClassic ? m_sprChangerClassicNo : m_sprChangerDefaultNo).SetSprite(isPitcher ? player.pos : $"{number}");
        m_switchChangePosition.SetCase(isPitcher ? "SP" : player.pos);
        m_switchBGType.SetCase(KivUtils.GetPlayerCardBGName(player.playerType));
        _playerNameChanger.SetInfo(player, PLAYER_NAME_TYPE.LAST);
    }
}
