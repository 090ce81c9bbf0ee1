using System.Text;

namespace Gridlume.Tests;

/// <summary>What a person types, and what the other end of a wire sends.</summary>
public class ReadingTests
{
    const string Fingerprint = "00112233445566778899AABBCCDDEEFF00112233445566778899AABBCCDDEEFF";

    [Theory]
    [InlineData("01234-56789-ABCDE-FGHJK", true)]
    [InlineData(" ol234 56789abcde-fghjk\n", true)]
    [InlineData("01234-56789-ABCDE-FGHJ", false)]
    [InlineData("01234-56789-ABCDE-FGHJU", false)]
    public void A_code_is_read_as_it_was_meant(string typed, bool isCode) =>
        Assert.Equal(isCode ? "01234-56789-ABCDE-FGHJK" : null, PlayerCode.Read(typed)?.Grouped);

    /// <summary>Every stored row hangs on this: were it to change, each player would be a stranger to their own data.</summary>
    [Fact]
    public void The_identity_follows_from_the_code_which_no_text_gives_away()
    {
        var code = PlayerCode.Read("0123456789ABCDEFGHJK")!;
        Assert.Equal("us-west-2:a6b239e7-9989-fa88-0830-24f6fa3518b4", code.Identity("us-west-2"));
        Assert.DoesNotContain(code.Secret, new Request(code, Op.Time).ToString());
    }

    [Theory]
    [InlineData($"https://attic:7420#{Fingerprint}", true)]
    [InlineData("https://example.org/gridlume", true)]
    [InlineData("https://[::1]:7420", true)]
    [InlineData("http://attic:7420", false)]
    [InlineData("https://attic:7420#0011", false)]
    [InlineData("https://me:word@attic", false)]
    [InlineData("attic", false)]
    public void An_address_is_https_with_a_whole_fingerprint_or_none(string text, bool isAddress) =>
        Assert.Equal(isAddress ? text : null, ServerAddress.Read(text)?.ToString());

    [Theory]
    [InlineData("""{"a":{"b":1}}""")]
    [InlineData("""{"a":[1]}""")]
    [InlineData("""{"a":null}""")]
    [InlineData("""{"a":1e400}""")]
    [InlineData("""{"a":"\ud800"}""")]
    [InlineData("[]")]
    [InlineData("")]
    public void A_row_is_flat_or_none(string json) => Assert.Null(CloudJson.ReadRow(Encoding.UTF8.GetBytes(json)));

    [Fact]
    public void Damaged_requests_answers_and_packets_never_throw()
    {
        var row = new Row { ["text"] = "é", ["number"] = 1.5m, ["flag"] = true };
        var packet = new Packet(Kind.Event) { Number = 3, Time = 1.5, Values = new Dictionary<string, byte[]> { ["a"] = [1, 2], ["b"] = new byte[200] } };
        (byte[] Sound, Func<byte[], object?> Read)[] readers =
        [
            (CloudJson.Write(new Request(PlayerCode.New(), Op.Put, Tables.Profile, "key", row)), bytes => CloudJson.ReadRequest(bytes)),
            (CloudJson.Write(Answer.Of(row) with { Bytes = [1, 2, 3] }), bytes => CloudJson.ReadAnswer(bytes)),
            (packet.ToBytes(), Packet.Read),
        ];
        var random = new Random(1);
        foreach (var (sound, read) in readers)
        {
            Assert.NotNull(read(sound));
            for (var at = 0; at < sound.Length; at++)
            {
                Assert.Null(read(sound[..at]));
                read([.. sound[..at], (byte)random.Next(256), .. sound[(at + 1)..]]);
                read([.. sound[..at], 0xFF, 0xFF, 0xFF, 0xFF, 0x07, .. sound[at..]]);
            }
        }
    }
}
