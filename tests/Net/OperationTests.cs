using System.Reflection;
using System.Text.RegularExpressions;

namespace Tests;

/// <summary>Calls every operation as operations.tsv writes it: there S, E, H and M stand for the callbacks, in their places.</summary>
public partial class OperationTests : SceneTest
{
    readonly TestTransport server = new();
    string heard = "";

    public OperationTests()
    {
        KivNet.Transport = server;
        var session = GameContext.Instance;
        session.setNexoUid("UID");
        session.setDid("DID");
        session.setSessionKey("KEY");
        session.country = "KR";
    }

    [Fact]
    public void Each_operation_sends_its_request_and_hands_on_its_callbacks()
    {
        var table = File.ReadLines(Path.Combine(GameContent.Folder, "../tests/Net/operations.tsv")).Select(l => l.Split('\t')).ToList();
        var client = typeof(KivNetAPI).GetMethods(BindingFlags.Static | BindingFlags.Public).Where(m => Own(m).Any(p => NameOf(p) == "S")).Select(m => m.Name)
            .Except([nameof(KivNetAPI.SendRequest), nameof(KivNetAPI.ProcessSpecialError)]);
        Faults.None(client.Except(table.Select(row => row[0][..row[0].IndexOf('(')])).Select(name => $"operations.tsv has no line for {name}"));
        Faults.None(table.Select(row => Check(row[0], $"{row[1]} {row[2]} {row[3]}")).OfType<string>());
    }

    string? Check(string call, string expected)
    {
        var (method, arguments) = Parse(call);
        heard = "";
        server.Answer = _ => """{"resultCode":"SUCCESS","code":"100","data":{}}""";
        Send();
        server.Answer = _ => """{"resultCode":"ODD","code":"ODD"}""";
        Send();
        stage.Root.GetBelow<DefaultErrorPopup>()?.Call("onCloseClick");
        Run(.01f);
        var (url, form, _) = server.Requests[^1];
        if (form is { IsQuery: true }) form = null;
        var fields = form is null ? "-" : form.Count == 0 ? "none" : string.Join('&', form.Select(f => $"{f.Key}={f.Value}"));
        var command = url == KivNet.DeepLinkServerUrl ? "COUPON" : url[KivNet.API_SERVER.Length..];
        var sent = $"{(form is null ? "GET" : "POST")} {command} {Changing().Replace(fields, "$1=#")}";
        var callbacks = string.Concat(Own(method).Select(NameOf).Where(n => n is "S" or "E" or "M"));
        return sent == expected && heard == callbacks ? null : $"{call}\n{expected}\n{sent} heard {heard}\n";

        void Send()
        {
            (method.Invoke(null, arguments) as Task)?.Forget();
            Run(.01f);
        }
    }

    (MethodInfo, object?[]) Parse(string call)
    {
        var name = call[..call.IndexOf('(')];
        var arguments = call[(name.Length + 1)..^1].Split(", ").Select(a => a.Split(": ")).ToList();
        var method = typeof(KivNetAPI).GetMethods().Single(m => m.Name == name && Own(m).Select(NameOf).SequenceEqual(arguments.Select(a => a[0])));
        return (method, [null, .. Own(method).Zip(arguments, (p, a) => a is [_, var text] ? Value(p.ParameterType, text) : Callback(a[0]))]);
    }

    // without the one who asks
    static IEnumerable<ParameterInfo> Own(MethodInfo method) => method.GetParameters().Skip(1);

    static string NameOf(ParameterInfo parameter) => parameter.ParameterType.Name switch
    {
        nameof(KivNetAPI.SuccessCallback) => "S",
        nameof(KivNetAPI.ErrorCallback) => "E",
        nameof(KivNetAPI.HttpErrorCallback) => "H",
        nameof(KivNetAPI.OnMsgCallback) => "M",
        _ => parameter.Name!,
    };

    object? Callback(string letter) => letter switch
    {
        "S" => new KivNetAPI.SuccessCallback(_ => heard += "S"),
        "E" => new KivNetAPI.ErrorCallback((_, _) => (heard += "E") == ""),         // leaves the code to the popup, which calls M
        "M" => new KivNetAPI.OnMsgCallback(_ => heard += "M"),
        _ => null,
    };

    // null, a list as [3 17], an object as {field=1 other=2}, or a plain value
    static object? Value(Type type, string text)
    {
        if (text == "null") return null;
        if (text is ['[', .. var items, ']'])
        {
            var all = items.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            return type == typeof(string[]) ? all : all.Select(int.Parse).ToList();
        }
        if (text is not ['{', .. var fields, '}']) return type.IsEnum ? Enum.Parse(type, text) : Convert.ChangeType(text, type);
        var made = Activator.CreateInstance(type)!;
        foreach (var field in fields.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(f => f.Split('=')))
            type.GetField(field[0])!.SetValue(made, Value(type.GetField(field[0])!.FieldType, field[1]));
        return made;
    }

    [GeneratedRegex("(osVersion|dummy)=[^&]*")]
    private static partial Regex Changing();
}
