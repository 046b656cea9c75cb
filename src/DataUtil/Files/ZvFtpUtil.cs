/*
 * Uploads bytes or a local file over FTP, with one connection attempt per call. SendFile reads the
 * file, or a temporary clone of it, and passes the bytes to SendBytes, which does the transfer and
 * turns exceptions into a result.
 */
using System.Net;

namespace Orvantis.DataUtil;

/// <summary>Sends one file to an FTP server; failures are logged and answered, never thrown.</summary>
public static class ZvFtpUtil
{
    /// <summary>Taken where a call names nobody; set by the deployment.</summary>
    public static string DefaultUserId { get; set; } = "";
    /// <summary>
    /// Used when the password is null; an empty one is sent as given. The user id follows the same
    /// rule.
    /// </summary>
    public static string DefaultPassword { get; set; } = "";

    public static async Task<(bool Success, Exception? Failure)> SendBytes(
        byte[] data, string remoteFilePath, string host, string? userId = null, string? password = null)
    {
        try
        {
#pragma warning disable SYSLIB0014 // The platform's only client for this protocol.
            // The scheme in host decides which client Create returns, so host must begin with the
            // ftp scheme. Other schemes end as a Failure, through the catch below.
            if (WebRequest.Create($"{host}/{remoteFilePath}") is not FtpWebRequest request)
                throw new ArgumentException("not an FTP address");
#pragma warning restore SYSLIB0014
            request.Method = WebRequestMethods.Ftp.UploadFile;
            request.Credentials = new NetworkCredential(userId ?? DefaultUserId, password ?? DefaultPassword);
            // Binary mode keeps line ends from being converted. In passive mode the client opens
            // the data connection too.
            request.UseBinary = request.UsePassive = true;
            request.ContentLength = data.Length;
            // The stream must be closed before the reply is awaited, since closing it marks the
            // end of the upload.
            await using (var stream = await request.GetRequestStreamAsync())
                await stream.WriteAsync(data);

            // Only the reply tells whether the server kept the file.
            using var reply = await request.GetResponseAsync();
            return (true, null);
        }
        catch (Exception error)
        {
            zv.traceError(error);
            return (false, error);
        }
    }

    /// <summary>A file that cannot be read is sent from a copy.</summary>
    public static async Task<bool> SendFile(string localFilePath, string remoteFilePath, string host, string? userId = null, string? password = null)
    {
        string? copy = null;
        try
        {
            byte[] data;
            try
            {
                data = ZvFileUtil.ReadBytes(localFilePath);
            }
            catch
            {
                // Overwrites a clone left from before. If copying fails as well, the outer catch
                // logs it and gives false.
                File.Copy(localFilePath, localFilePath + ".clone", true);
                copy = localFilePath + ".clone";
                data = ZvFileUtil.ReadBytes(copy);
            }
            // SendBytes has logged its own failure and does not throw it, so the clone is removed
            // after a failed upload too.
            var (success, _) = await SendBytes(data, remoteFilePath, host, userId, password);
            if (copy is not null)
                ZvFileUtil.Delete(copy);
            return success;
        }
        catch (Exception error)
        {
            zv.traceError(error);
            return false;
        }
    }
}
