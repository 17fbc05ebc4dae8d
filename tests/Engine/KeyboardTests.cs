using SkiaSharp;

namespace Tests;

public class KeyboardTests : SceneTest
{
    sealed class Field : Component, ITextInput
    {
        public SKRect CaretArea => SKRect.Create(10, -5, 2, 10);
        public void OnText(string text) => Stage.Log($"{Node.Name} text {text}");
        public void OnCompose(string text, int start, int length) => Stage.Log($"{Node.Name} composes {text}");
        void OnSelect(bool selected) => Stage.Log($"{Node.Name} selected {selected}");
        void OnKey(KeyPress press) => Stage.Log($"{Node.Name} {press.Key}{(press.Command ? " with command" : "")}");
    }

    [Fact]
    public void What_is_typed_goes_to_the_touched_field()
    {
        var screen = Make("<stack around='0'><stack name='a' is='Field' touch='true' size='50' left='0' top='0'/><stack name='b' is='Field' touch='true' size='50' right='0' top='0'/></stack>");
        stage.Keyboard.Type("lost");
        Tap(screen.Find("a")!);
        stage.Keyboard.Compose("ㅎ");
        stage.Keyboard.Type("한");
        stage.Keyboard.Press(Key.V, command: true);
        Assert.Equal(SKRect.Create(35, 20, 2, 10), stage.Keyboard.CaretArea);
        Tap(screen.Find("b")!);
        screen.Find("b")!.Active = false;
        Assert.Null(stage.Keyboard.TextInput);
        stage.Keyboard.Type("lost");
        stage.Step(.1f);
        Assert.Equal(["a selected True", "a composes ㅎ", "a text 한", "a V with command", "a selected False", "b selected True", "b selected False"], log);
    }

    [Fact]
    public void A_released_key_is_news_for_one_frame_and_leaves_a_text_field_before_it_means_back()
    {
        var keys = stage.Keyboard;
        keys.Focus = Make("<stack is='Field'/>");
        keys.Press(Key.Escape);
        Assert.Equal((false, true), (keys.WentUp(Key.Escape), keys.Focus == null));
        keys.Down(new(Key.Escape));
        stage.Step(.1f);
        Assert.Equal((true, false), (keys.IsHeld(Key.Escape), keys.WentUp(Key.Escape)));
        keys.Up(Key.Escape);
        Assert.True(keys.WentUp(Key.Escape));
        stage.Step(.1f);
        Assert.False(keys.WentUp(Key.Escape));
    }
}
