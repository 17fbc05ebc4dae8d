namespace Game;

// What else the back of a big card tells: who he is, how good, and what he can do.

public sealed class BigBackCardBgWithSpriteChanger : BaseCardComponent
{
    [Node(Optional = true)] KivSpriteChanger? _spriteChanger;

    public override void SetInfo(PlayerCardInfo playerCardInfo)
    {
        if (_spriteChanger != null) _spriteChanger.SetSprite(CardBgWithSpriteChanger.KindOf(playerCardInfo));
    }
}

public sealed class BigBackCardEdgeWithSprite : BaseCardComponent
{
    [Node] KivSpriteChanger _spriteChangerEdge = null!;
    public override void SetInfo(PlayerCardInfo playerCardInfo) => _spriteChangerEdge.SetSprite(CardBgWithSpriteChanger.KindOf(playerCardInfo));
}

public class BigBackCardOverallWithClassic : CardOverallWithClassic { protected override StatType StatTypeOf(string mode) => UpClose(mode, false); }
public sealed class BigBackCardOverallWithLive : BigBackCardOverallWithClassic;
public sealed class BigBackCardOverallWithSwitch : CardOverallWithSwitch { protected override StatType StatTypeOf(string mode) => UpClose(mode, true); }

public sealed class BigBackCardPlayerPosWithLabelChangerParser : BaseCardComponent
{
    [Node] KivLabelChangerParser _labelChangerParserPos = null!;

    public override void SetInfo(PlayerCardInfo playerCardInfo) =>
        _labelChangerParserPos.SetLabel(CardController.GetPositionLabelChangerIndexBigCard(playerCardInfo.MyPlayer.GetPosStr()));
}

public sealed class BigBackCardYearAndNameWithPlayerNameChanger() : CardYearAndNameWithPlayerNameChanger(PLAYER_NAME_TYPE.FULL);

/// <summary>The age, in the colours of the card's kind.</summary>
public sealed class BigBackCardPlayerAgeWithLabelParser : BaseCardComponent
{
    [Node] List<KivLabelParser> labelParserAges = [];
    [Node] KivSwitch switchPlayerType = null!;

    public override void SetInfo(PlayerCardInfo playerCardInfo)
    {
        var player = playerCardInfo.MyPlayer;
        bool isOwnCase = player.playerType is PlayerType.FRANCHISE or PlayerType.CLASSIC or PlayerType.ULTIMATE or PlayerType.ULTIMATE_FA;
        switchPlayerType.SetCase(isOwnCase ? player.playerType.ToString() : "DEFAULT");
        foreach (var age in labelParserAges) age.SetString($"{player.age}");
    }
}

/// <summary>The pictures of two skills. They are shared, so they are let go of and not freed.</summary>
public sealed class BigBackCardSkillsWithTexture : BaseCardComponent
{
    [Node] TextureWidget _textureSkill1 = null!, _textureSkill2 = null!;
    public string mode = "";

    public override void SetInfo(PlayerCardInfo playerCardInfo)
    {
        mode = playerCardInfo.Mode;
        Despawn();
        SetSkill(playerCardInfo.MyPlayer.GetSkill1(), _textureSkill1);
        SetSkill(playerCardInfo.MyPlayer.GetSkill2(), _textureSkill2);
    }

    public override void Despawn() => _textureSkill1.Texture = _textureSkill2.Texture = null;

    void SetSkill(Skill? skill, TextureWidget texture)
    {
        texture.Node.Active = mode != CardMode.Standard && skill is { isEmpty: false };
        if (texture.Node.Active) KivUtils.SetTexture(skill!.imgPath, texture);
    }
}
