using System.Net;
using System.Net.Mail;
using SkiaSharp;

namespace Game;

/// <summary>Reports errors by mail. Without a mail server they are written as files, for the player to send or not: nothing leaves the machine by itself.</summary>
public sealed class EMailManager : SingletonBehaviour<EMailManager>
{
    const string CAPTURE_FILENAME = "Error.png", Outbox = "reports";
    const int SENDER_PORT = 587;

    readonly MailMessage _mailMessage = new();
    public List<string> _listRecipientMail = [];
    public string SENDER_MAIL_ADDRESS = "", SENDER_MAIL_PASSWARD = "", SENDER_SMTP_SERVER = "";

    /// <summary>The game reports nothing unless somebody starts a mail.</summary>
    public void SendMail(string title, string msg, string stackTrace) { }

    /// <summary>Without a sender there is no report, and a mail server wants his password.</summary>
    public async Task StartSendMail(string title, string msg, string stackTrace)
    {
        await NextFrame();
        bool isMailed = SENDER_SMTP_SERVER != "";
        if (SENDER_MAIL_ADDRESS == "" || isMailed && SENDER_MAIL_PASSWARD == "") return;
        _mailMessage.From = new(SENDER_MAIL_ADDRESS);
        _mailMessage.To.Clear();
        foreach (var recipient in _listRecipientMail) _mailMessage.To.Add(recipient);
        (_mailMessage.Subject, _mailMessage.Body) = (title, GetBody(msg, stackTrace));
        using var sender = isMailed
            ? new SmtpClient(SENDER_SMTP_SERVER, SENDER_PORT) { EnableSsl = true, Credentials = new NetworkCredential(SENDER_MAIL_ADDRESS, SENDER_MAIL_PASSWARD) }
            : new SmtpClient
            {
                DeliveryMethod = SmtpDeliveryMethod.SpecifiedPickupDirectory,
                PickupDirectoryLocation = Directory.CreateDirectory(AppContext.Instance.GetInnerPath(Outbox)).FullName,
            };
        await Own(sender.SendMailAsync(_mailMessage));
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
