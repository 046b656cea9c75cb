/*
 * Sends texts through encryption and compression and back, and checks what happens with a wrong
 * key, broken input and oversized content.
 */
namespace Orvantis.Game.Tests.Net;

public class CipherTests
{
    [Theory]
    [InlineData("")]
    [InlineData("안녕하세요, \"hero\"")]
    public void A_text_comes_back_from_cipher_and_compression(string text)
    {
        // The key must be set before the first Encrypt.
        ZvCrypto.UseKey(Convert.ToBase64String(new byte[16]));
        Assert.Equal(text, ZvCrypto.Decrypt(ZvCrypto.Encrypt(text)!));
        // A wrong key and text that isn't Base64 both give null instead of an exception.
        Assert.Null(ZvCrypto.Decrypt(ZvCrypto.Encrypt(text)!, "another key 1234"));
        Assert.Null(ZvCrypto.Decrypt("not base 64!"));
        Assert.Equal(text, CompressionUtil.DecompressBase64ToStr(CompressionUtil.CompressStrToBase64(text)));
        Assert.NotEmpty(CompressionUtil.CompressStrToBase64(text));
    }

    [Fact]
    public void What_strangers_have_packed_does_not_fill_the_memory()
    {
        var packed = CompressionUtil.CompressBytesToBase64(new byte[100_000]);
        // The limit is inclusive: 100,000 bytes pass at 100,000 and throw at 99,999.
        Assert.Equal(100_000, CompressionUtil.DecompressBase64ToBytes(packed, atMost: 100_000).Length);
        Assert.Throws<InvalidDataException>(() => CompressionUtil.DecompressBase64ToBytes(packed, atMost: 99_999));
    }
}
