namespace Game;

/// <summary>A player in a proposal.</summary>
public sealed class AutoSetPopupPlayerSlot : Component
{
    [Node] KivSwitch _switchIsClassicOverall = null!, _switchOverall = null!, _switchState = null!;
    [Node] Label _lbOverall = null!, _lbOverall100 = null!, _lbOverallClassic = null!, _lbStartingPos = null!, _parserChangerPos = null!;
    [Node] KivColorChanger _colorChangerOverall = null!;
    [Node] PlayerNameChanger _playerNameChanger = null!;
    [Node] KivSpriteChanger _changerSlotBG = null!;
    [Node] Node _startingSlot = null!;

    /// <summary>The batting order counts from 0; -1 hides it. The place is the one he holds, which needn't be his own position.</summary>
    public void SetInfo(TeamPlayer player, int order, string place)
    {
        int overall = player.GetOverall(StatType.STAT_TYPE_NORMAL);
        _lbOverall.Text = _lbOverall100.Text = _lbOverallClassic.Text = overall.ToString();
        _switchOverall.SetCase(overall >= 100 ? "100" : "normal");
        _colorChangerOverall.SetColor(Player.GetCost(overall) - 1);
        _switchIsClassicOverall.SetCase(player.playerType == PlayerType.CLASSIC ? "classic" : "default");
        _playerNameChanger.SetInfo(player, PLAYER_NAME_TYPE.FULL);
        _startingSlot.Active = order >= 0;
        _lbStartingPos.Text = (order + 1).ToString();
        _switchState.SetCase(player.injuryState > 0 ? "injured" : player.IsNew() ? "new" : GameContext.Instance.GetRoster().IsFirstPlayer(player.playerId) ? "first" : null);
        _changerSlotBG.SetSprite(KivUtils.GetPlayerCardBGName(player.playerType));
        _parserChangerPos.Text = CardTexts.Position(place);
    }
}
