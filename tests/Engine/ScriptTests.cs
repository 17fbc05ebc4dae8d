namespace Tests;

public sealed class ScriptTests : SceneTest
{
    static readonly TimeSpan unhurried = TimeSpan.FromHours(1);     // where the time isn't what is tested
    readonly ScriptState script = new() { Limit = unhurried };

    [Theory]
    [InlineData("1/3 .. ''", "0.33333333333333")]
    [InlineData("10/2 .. '|' .. 1e15 .. '|' .. 2^53", "5|1e+15|9.007199254741e+15")]
    [InlineData("tostring(-0.5) .. tostring(1e100) .. tostring(0/0 ~= 0/0)", "-0.51e+100true")]
    [InlineData("#'안녕' .. ('안녕'):sub(1, 3) .. ('안'):byte(1)", "6안236")]
    [InlineData("'\\236\\149\\136' .. '\\q' .. '\\65'", "안qA")]
    [InlineData("('%5.2f|%-4d|%04d|%s|%q|%x|%g|%5s|%%'):format(3.14159, 7, -7, 12, 'a\"b', 255, 1e20, 'ab')", " 3.14|7   |-007|12|\"a\\\"b\"|ff|1e+20|   ab|%")]
    [InlineData("('a,b,,c'):gsub(',', ';')", "a;b;;c")]
    [InlineData("table.concat({1, 2.5, 'x'}, '-') .. table.getn({1, 2}) .. #arg", "1-2.5-x22")]
    [InlineData("(('x=12, y=3'):match('y=(%d+)')) + 1", 4.0)]
    [InlineData("unpack({7, 8})", 7.0)]
    [InlineData("select('#', unpack({1, nil, 3}, 1, 3))", 3.0)]
    [InlineData("loadstring('return 5')()", 5.0)]
    [InlineData("pcall(error, {code = 1})", false)]
    [InlineData("select(2, pcall(error, 'text', 0))", "text")]
    [InlineData("math.mod(7, 4) + math.floor(-1.5)", 1.0)]
    [InlineData("0xFF", 255.0)]
    [InlineData("('abc'):gsub('%w*', '<%0>')", "<abc><>")]
    [InlineData("('Teo  Marquand'):gsub('(%a+)%s+(%a+)', '%2 %1')", "Marquand Teo")]
    [InlineData("('{a}{b}{c}'):gsub('{(%a)}', {a = 1, b = false})", "1{b}{c}")]
    [InlineData("('a1b2'):gsub('%d', function(d) return d * 2 end)", "a2b4")]
    [InlineData("('aaa'):gsub('a', '%%', 2)", "%%a")]
    [InlineData("('  trim me '):match('^%s*(.-)%s*$')", "trim me")]
    [InlineData("('f(a(b)c)d'):match('%b()') .. ('x==x'):match('(.)(=+)%1$')", "(a(b)c)x")]
    [InlineData("table.concat({('key = [v-1]'):find('[%]%-]')}, ' ') .. table.concat({('a.b'):find('.', 2, true)}, ' ')", "9 92 2")]
    [InlineData("('THE (quick) fox'):find('%f[%a]%a+%f[%A]', -3)", 13.0)]
    [InlineData("(function() local t = {} for k, at in ('a=1, b=2'):gmatch('(%w)=()') do t[#t + 1] = k .. at end return table.concat(t) end)()", "a3b8")]
    [InlineData("('안녕'):gsub('[\\128-\\255]', '')", "")]
    public void Scripts_run_as_in_Lua_5_1(string expression, object expected)
    {
        script["arg"] = new[] { "a", "b" };
        Assert.Equal(expected, script.Run("return " + expression, "test")[0]);
    }

    [Theory]
    [InlineData("io")]
    [InlineData("os")]
    [InlineData("require")]
    [InlineData("package")]
    [InlineData("dofile")]
    [InlineData("loadfile")]
    [InlineData("debug")]
    [InlineData("string.dump")]
    [InlineData("loadstring('\\27Lua')")]
    public void Nothing_leads_out_of_a_script(string name) => Assert.Null(script.Run("return " + name, "test").FirstOrDefault());

    [Theory]
    [InlineData("while true do end")]
    [InlineData("local function f() return f() end f()")]
    [InlineData("repeat until pcall(error)")]
    [InlineData("while true do pcall(function() while true do end end) end")]
    [InlineData("return ('a'):rep(99999):find('.-.-.-.-b')")]
    [InlineData("return ('a'):rep(9999999):match('.-b')")]
    [InlineData("return ('a'):rep(9999999):gsub('a*b', '')")]
    [InlineData("for _ in ('('):rep(9999999):gmatch('%b()') do end")]
    [InlineData("return ('a'):rep(9999999):find(('a'):rep(5000000) .. 'b', 1, true)")]
    public void A_script_that_never_ends_is_stopped_and_the_next_one_runs(string source)
    {
        var script = new ScriptState { Limit = TimeSpan.FromSeconds(.3) };
        Assert.Contains("stopped", Assert.Throws<ScriptError>(() => script.Run(source, "endless")).Message);
        Assert.Equal(1.0, script.Run("return 1", "next")[0]);
    }

    [Fact]
    public void A_script_that_the_machine_lets_wait_goes_on()
    {
        var script = new ScriptState { Limit = TimeSpan.FromSeconds(.2) };
        using var never = new ManualResetEvent(false);
        script.Register("wait", _ => never.WaitOne(400));
        Assert.Equal(55.0, script.Run("wait() local sum = 0 for i = 1, 10 do sum = sum + i end return sum", "patient")[0]);
    }

    [Theory]
    [InlineData("return '", @"\'")]
    [InlineData("return ", "[=[")]
    [InlineData("", "--[[\n")]
    [InlineData("local function f(a, b) table.sort({1, 2}, f) end f()", "")]
    [InlineData("local function f() return (('x'):gsub('x', f)) end f()", "")]
    [InlineData("local t = setmetatable({}, {__tostring = function(t) return tostring(t) end}) tostring(t)", "")]
    public void Hostile_scripts_fail_before_they_take_hours(string source, string again) =>
        Assert.Throws<ScriptError>(() => new ScriptState().Run(source + string.Concat(Enumerable.Repeat(again, 1_000_000)), "hostile"));

    [Theory]
    [InlineData("return ('x'):rep(1e9)")]
    [InlineData("local s = 'x' while true do s = s .. s end")]
    [InlineData("local s = ('x'):rep(1e7) return table.concat({s, s, s})")]
    [InlineData("local s = ('x'):rep(1e7) return ('%s%s%s'):format(s, s, s)")]
    [InlineData("return ('x'):rep(9999):gsub('x', ('y'):rep(9999))")]
    [InlineData("return ('x'):rep(9999):find(('x?'):rep(9999))")]
    public void Texts_do_not_take_all_memory(string source) =>
        Assert.Contains("too ", Assert.Throws<ScriptError>(() => new ScriptState { Limit = unhurried }.Run(source, "greedy")).Message);

    [Theory]
    [InlineData("x = ", "faulty:1:")]
    [InlineData("\n\nnothing.x = 1", "faulty:3:")]
    [InlineData("local function f() return 1 + f() end f()", "stack overflow")]
    [InlineData("tell(1)", "bad argument #2 to 'tell' (number expected, got no value)")]
    [InlineData("tell({}, 1)", "bad argument #1 to 'tell' (string expected, got table)")]
    public void Errors_tell_where_and_what(string source, string message)
    {
        script.Register("tell", a => _ = a.Text(1) + a.Integer(2));
        Assert.Contains(message, Assert.Throws<ScriptError>(() => script.Run(source, "faulty")).Message);
    }

    [Fact]
    public void The_game_and_its_scripts_call_each_other()
    {
        var told = new List<object>();
        script.Register("tell", a => told.AddRange([a.Text(1), a.Number(2), a.Integer(2), a.Truth(3), string.Join("+", a.Texts(4))]));
        script.Register("back", a => told.Add(script.Call("inner", a.Text(1))[0]!));
        script.Run("function inner(s) return s .. '!' end function outer(t) back('안') tell(12, 3.9, nil, {'x', 5}) return t end", "test");
        var table = (ScriptTable)script.Call("outer", new Dictionary<string, object> { ["이름"] = "Teo", ["list"] = new[] { 1, 2 } })[0]!;
        Assert.Equal(["안!", "12", 3.9, 3, false, "x+5"], told);
        Assert.Equal("Teo", table["이름"]);
        Assert.Equal([1.0, 2.0], ((ScriptTable)table["list"]!).List);
        Assert.Throws<ScriptError>(() => script.Call("missing"));
    }

    [Fact]
    public void A_fault_of_the_game_stops_the_script_and_is_logged_with_its_place()
    {
        script.Register("fail", _ => throw new InvalidOperationException("mistake"));
        Assert.Throws<ScriptError>(() => script.Run("fail()", "test"));
        Assert.Contains("ScriptTests.cs", Assert.Single(log));
        log.Clear();
    }

    [Fact]
    public void What_a_script_prints_is_logged()
    {
        script.Run("print('가', 1, nil)", "test");
        Assert.Equal(["가\t1\tnil"], log);
    }
}
