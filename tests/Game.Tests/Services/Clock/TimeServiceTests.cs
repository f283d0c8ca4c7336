using System.Globalization;
using System.Net;
using System.Net.Sockets;
using System.Text;
using Xunit;

namespace Brimvale.Tests;

public class TimeServiceTests
{
    private static readonly DateTime told = new(2031, 1, 1, 10, 0, 0, DateTimeKind.Utc);

    [Theory]
    [InlineData("200 OK\r\nDate: Wed, 01 Jan 2031 10:00:00 GMT", true)]
    [InlineData("404 Not Found\r\nDate: Wed, 01 Jan 2031 10:00:00 GMT", false)]
    [InlineData("200 OK", false)]
    [InlineData("200 OK\r\nDate: Fri, 31 Dec 9999 10:00:00 GMT", false)]
    public void The_clock_starts_from_the_hosts_time_and_then_only_counts(string answer, bool isTrusted)
    {
        using var game = new TestRuntime();
        var device = game.Time.GetUtcNow().UtcDateTime;
        using var host = new TcpListener(IPAddress.Loopback, 0);
        host.Start();
        var clock = new TimeService(game.Time, new Uri($"http://{host.LocalEndpoint}/"));
        var start = isTrusted ? told : device;

        Finish(clock.Boot(), () => Answer(host, answer));
        Assert.Equal(start, clock.UTCTime);
        game.Time.SetDeviceClock(TimeSpan.FromDays(-1));
        game.Time.Advance(TimeSpan.FromMinutes(10));
        Assert.Equal(start.AddMinutes(10), clock.UTCTime);

        host.Stop();
        Finish(clock.Boot());
        Assert.Equal(start.AddMinutes(10), clock.UTCTime);

        void Finish(Task task, Action? meanwhile = null)
        {
            meanwhile?.Invoke();
            while (!task.IsCompleted) game.Runtime.Pump();
        }
    }

    [Fact]
    public void Elapsed_time_counts_sleep()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Only Linux tells its uptime in a file.");
        var time = new DeviceTime();
        var before = Uptime();
        var reading = time.GetTimestamp() / (double)time.TimestampFrequency;
        Assert.InRange(reading, before, Uptime() + 0.01);

        static double Uptime() => double.Parse(File.ReadAllText("/proc/uptime").Split(' ')[0], CultureInfo.InvariantCulture);
    }

    private static void Answer(TcpListener host, string answer)
    {
        using var caller = host.AcceptTcpClient();
        var stream = caller.GetStream();
        _ = stream.Read(new byte[4096]);
        stream.Write(Encoding.ASCII.GetBytes($"HTTP/1.1 {answer}\r\nContent-Length: 0\r\nConnection: close\r\n\r\n"));
    }
}
