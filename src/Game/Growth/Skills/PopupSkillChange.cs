namespace Game;

/// <summary>Decides how a change of skill is paid for: where there are tickets, the player chooses.</summary>
public sealed class PopupSkillChange : UIPopup
{
    public static void create(string name, SkillPrice price, PlayerSkillController target, bool isAccumulate) =>
        Open<PopupSkillChange>(name, isAccumulate).SetInfo(price, target);

    void SetInfo(SkillPrice price, PlayerSkillController target)
    {
        if (target.GetTeamPlayer().playerType is PlayerType.SEASON or PlayerType.PREVIEW or PlayerType.CLASSIC || !price.hasTickets() && !price.ownSelectTicket)
            SkillChangeConfirmPaid.create("skillChangeConfirm_paid", target, price, () => target.onSkillChangeConfirm(0), target.checkSelectSkillItem, true, true);
        else PopupSkillChangeConfirmUseItem.create("Popup_skillChangeConfirm_useItem", price, target, true);
    }

    public override void onBackBtnClick() => OnClickYes();
}
