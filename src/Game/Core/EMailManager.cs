using System.Net.Mail;
using SkiaSharp;

namespace Game;

/// <summary>Prepares reports of errors as mails. They are written as files for the player to send or not: nothing leaves the machine by itself.</summary>
public sealed class EMailManager : SingletonBehaviour<EMailManager>
{
    const string CAPTURE_FILENAME = "Error.png", Outbox = "reports";

    readonly MailMessage _mailMessage = new();
    public List<string> _listRecipientMail = [];
    public string SENDER_MAIL_ADDRESS = "";

    /// <summary>The game reports nothing unless somebody starts a mail.</summary>
    public void SendMail(string title, string msg, string stackTrace) { }

    /// <summary>Without a sender there is no report.</summary>
    public async Task StartSendMail(string title, string msg, string stackTrace)
    {
        await NextFrame();
        if (SENDER_MAIL_ADDRESS == "") return;
        _mailMessage.From = new(SENDER_MAIL_ADDRESS);
        _mailMessage.To.Clear();
        foreach (var recipient in _listRecipientMail) _mailMessage.To.Add(recipient);
        (_mailMessage.Subject, _mailMessage.Body) = (title, GetBody(msg, stackTrace));
        using var writer = new SmtpClient
        {
            DeliveryMethod = SmtpDeliveryMethod.SpecifiedPickupDirectory,
            PickupDirectoryLocation = Directory.CreateDirectory(AppContext.Instance.GetInnerPath(Outbox)).FullName,
        };
        writer.Send(_mailMessage);
        foreach (var picture in _mailMessage.Attachments) picture.Dispose();
        _mailMessage.Attachments.Clear();
    }

    /// <summary>Adds a picture of the screen to the next report.</summary>
    public async Task StartScreenShot()
    {
        await EndOfFrame();
        var stage = Stage.Current;
        float scale = stage.Content.Look.Scale;
        using var surface = SKSurface.Create(new SKImageInfo((int)(stage.Width * scale), (int)(Stage.Height * scale), SKColorType.Rgba8888, SKAlphaType.Opaque));
        stage.Draw(surface, scale);
        using var image = surface.Snapshot();
        using var png = image.Encode(SKEncodedImageFormat.Png, 100);
        var path = AppContext.Instance.GetInnerPath(CAPTURE_FILENAME);
        WholeFile.Write(path, stream => stream.Write(png.Span));
        _mailMessage.Attachments.Add(new(path));
    }

    public static string GetBody(string msg, string stackTrace)
    {
        var body = $"[System Info]\n{GetSystemInfo()}\n\n\n\n[Log String]\n{msg}\n";
        return stackTrace == "" ? body : $"{body}\n\n\n[StackTrace String]\n{stackTrace}\n";
    }

    public static string GetSystemInfo()
    {
        var device = Stage.Current.Device;
        return $"DeviceMode : {device.Model}\nDeviceName : {device.Name}\nDeviceType : Desktop\nOperationSyste : {device.OperatingSystem}\nTime : {Clock.Now}";
    }

    protected override void OnDestroy() => _mailMessage.Dispose();
}
