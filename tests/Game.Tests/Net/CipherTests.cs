namespace Orvantis.Game.Tests.Net;

public class CipherTests
{
    [Theory]
    [InlineData("")]
    [InlineData("안녕하세요, \"hero\"")]
    public void A_text_comes_back_from_cipher_and_compression(string text)
    {
        ZvCrypto.UseKey(Convert.ToBase64String(new byte[16]));
        Assert.Equal(text, ZvCrypto.Decrypt(ZvCrypto.Encrypt(text)!));
        Assert.Null(ZvCrypto.Decrypt(ZvCrypto.Encrypt(text)!, "another key 1234"));
        Assert.Null(ZvCrypto.Decrypt("not base 64!"));
        Assert.Equal(text, CompressionUtil.DecompressBase64ToStr(CompressionUtil.CompressStrToBase64(text)));
        Assert.NotEmpty(CompressionUtil.CompressStrToBase64(text));
    }
}
