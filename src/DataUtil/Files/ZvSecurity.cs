using System.Security.Cryptography;

namespace Orvantis.DataUtil;

/// <summary>The cipher of data files: AES with a key made from configured pass phrases.</summary>
public sealed class ZvSecurity(int keySize = 256, int blockSize = 128)
{
    const int Rounds = 1000;

    /// <summary>For files shipped with the game.</summary>
    public static readonly ZvSecurity InstanceForLocal = new();
    public static readonly ZvSecurity InstanceForNetwork = new();

    byte[] _keys = [], _iv = [];

    public string _saltForKey { get; private set; } = "";
    public bool isInited { get; private set; }

    static ZvSecurity() => StaticInit();

    /// <summary>
    /// With the salt and the two pass phrases that the files of this build were made with. They stand in ORVANTIS_DATA_KEY, the salt as
    /// Base64; without them nobody can read or write enciphered files.
    /// </summary>
    public static void StaticInit()
    {
        if (Environment.GetEnvironmentVariable("ORVANTIS_DATA_KEY")?.Split(' ') is [var salt, var phraseForKey, var phraseForValue])
            StaticInit(Convert.FromBase64String(salt), phraseForKey, phraseForValue);
    }

    public static void StaticInit(byte[] saltBytes, string randomSeedForKey, string randomSeedForValue)
    {
        InstanceForLocal.InitWithKey(saltBytes, randomSeedForKey, randomSeedForValue);
        InstanceForNetwork.InitWithKey(saltBytes, randomSeedForKey, randomSeedForValue);
    }

    public void InitWithKey(byte[] saltBytes, string randomSeedForKey, string randomSeedForValue)
    {
        _saltForKey = Convert.ToBase64String(Derive(randomSeedForKey, blockSize / 8));
        var material = Derive(randomSeedForValue, (keySize + blockSize) / 8);
        _keys = material[..(keySize / 8)];
        _iv = material[(keySize / 8)..];
        isInited = true;

        byte[] Derive(string phrase, int length) => Rfc2898DeriveBytes.Pbkdf2(phrase, saltBytes, Rounds, HashAlgorithmName.SHA1, length);
    }

    public string MakeHash(string text)
    {
        CheckInited();
        return StringUtil.GetMD5Hash(text);
    }

    public byte[] Encrypt(byte[] data) => Cipher().EncryptCbc(data, _iv);
    public byte[] Decrypt(byte[] data) => Cipher().DecryptCbc(data, _iv);
    public string Encrypt(string input) => Convert.ToBase64String(Encrypt(StringUtil.StringToBytes(input)));
    public string Decrypt(string input) => StringUtil.BytesToString(Decrypt(Convert.FromBase64String(input)));

    /// <summary>Plain workbooks and plain JSON pass unchanged.</summary>
    public byte[] DecryptExcelFile(byte[] excelBytes) => excelBytes is [0x50, 0x4B, 3, 4, ..] ? excelBytes : Decrypt(excelBytes);
    public byte[] DecryptJsonFile(byte[] jsonBytes) => jsonBytes is [(byte)'{', _, _, ..] ? jsonBytes : Decrypt(jsonBytes);

    Aes Cipher()
    {
        CheckInited();
        var cipher = Aes.Create();
        cipher.Key = _keys;
        return cipher;
    }

    void CheckInited()
    {
        if (!isInited)
            throw new InvalidOperationException("ZvSecurity not initialized.");
    }
}
