namespace Game;

/// <summary>What the player agrees to before his first game. There is no way around it then; later he may read it again.</summary>
public sealed class AgreementPopup : ModulePopup
{
    [Node] KivSwitch m_switchAnswer = null!;
    [Node] Label popupTitle = null!;

    public static void Create(Action<bool> closed) => Open<AgreementPopup>("agreementPopup", closed);

    public static void Read(Action closed)
    {
        var popup = Open<AgreementPopup>("agreementPopup", _ => closed());
        popup.popupTitle.Id = "Set_Terms";              // the first game is long over
        popup.m_switchAnswer.SetCase("read");
    }

    public override void onBackBtnClick()
    {
        if (m_switchAnswer.Case == "read") base.onBackBtnClick();
    }
}
