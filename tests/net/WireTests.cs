/*
 * Pins the exact text that AES256Cipher and Json produce, and what they read back. A change that
 * breaks these tests also breaks the exchange with programs and files that use the old form.
 */
namespace MirelQuorin.Tests;

/// <summary>The formats that the game, its server, and files on players' machines depend on.</summary>
public class WireTests
{
    /// <summary>
    /// 32 ASCII characters are the 256 bits that AES-256 needs.
    /// </summary>
    const string Key = "0123456789abcdef0123456789abcdef";

    class TestRecord
    {
        public string style_id;
        public int lv;
        public List<string>? names;
        public TestRecord? worn;
    }

    [Theory]
    [InlineData("", "iqNiQf3o3wVNwyXGxpW4ng==")]
    [InlineData("0A_download", "yYNi7BVzTakZWq0DZdW7Hw==")]
    [InlineData("ミレル", "Rk9tERXCNh4+6O4N2QBNRA==")]
    public void Cipher_gives_the_text_that_other_programs_give(string text, string expected)
    {
        Assert.Equal(expected, AES256Cipher.AES_encrypt(text, Key));
        Assert.Equal(text, AES256Cipher.AES_decrypt(expected, Key));
    }

    [Fact]
    public void JSON_is_plain_ASCII_in_declared_order()
    {
        // Quotes, controls and characters beyond ASCII are escaped, the moon as two surrogates,
        // while + < & ' > stay as they are. Nulls are written too.
        var sample = new TestRecord { style_id = "a+<&'>/\"\\\n\u007fミ🌙", lv = -3 };
        var text = Json.Write(sample);
        Assert.Equal(
            """{"style_id":"a+<&'>/\"\\\n\u007F\u30DF\uD83C\uDF19","lv":-3,"names":null,"worn":null}""",
            text);
        Assert.Equal(sample.style_id, Json.Read<TestRecord>(text)!.style_id);
    }

    [Fact]
    public void Reader_skips_what_it_does_not_know()
    {
        // Names are compared with their case, so "LV" is unknown as well and lv stays 0.
        var read = Json.Read<TestRecord>("""{"new_thing":[{}],"LV":7,"style_id":"01"}""")!;
        Assert.Equal(("01", 0), (read.style_id, read.lv));
        Assert.Null(Json.Read<List<TestRecord>>("\n"));
    }
}
