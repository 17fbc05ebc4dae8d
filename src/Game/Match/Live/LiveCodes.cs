namespace Game;

/// <summary>How results of a plate appearance are written and coloured.</summary>
static class LiveCodes
{
    public const int Good = 0, Bad = 1, Walk = 2;

    static string Walked => Texts.Of(LOCALIZINGID.CL_LiveLayerResult_006);
    static string HitByPitch => Texts.Of(LOCALIZINGID.CL_LiveLayerResult_007);

    public static (string Text, int Colour) Of(string code)
    {
        var (id, isGood) = LiveLayer.codeToStr(code).First();
        var text = Texts.Find(id) ?? id + " is null";
        return (text, text == Walked || text == HitByPitch ? Walk : isGood ? Good : Bad);
    }
}
