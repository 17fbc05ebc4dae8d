namespace Game;

/// <summary>What the player agrees to before his first game. There is no way around it.</summary>
public sealed class AgreementPopup : ModulePopup
{
    public static void Create(Action<bool> closed) => Open<AgreementPopup>("agreementPopup", closed);

    public override void onBackBtnClick() { }
}
