using System.Security.Cryptography;
using System.Text.Json;
using Engine;
using Microsoft.AspNetCore.Http;

namespace MirelQuorin.Backend;

/// <summary>Handles every request: decrypts it, finds the call and the account, carries out the call, saves the changes and sends the answer.</summary>
sealed class RequestPipeline
{
    const int LongestRequest = 1 << 20, LongestNumber = 64;

    readonly ServerContext context;
    readonly Faults faults;
    readonly Dictionary<string, Call> calls;
    readonly Envelope envelope = new();

    /// <summary>Whether the server has ended. Another one may read the accounts now, so no call may change them.</summary>
    bool isOver;

    public RequestPipeline(ServerContext context, Faults faults)
    {
        this.context = context;
        this.faults = faults;
        calls = Call.All().ToDictionary(call => call.Name);
        foreach (var call in calls.Values) call.Context = context;
    }

    /// <summary>Waits until the current call has been saved. Later calls change nothing.</summary>
    public void End()
    {
        lock (context) isOver = true;
    }

    public async Task Answer(HttpContext http)
    {
        if (faults.Slow > 0) await Task.Delay(TimeSpan.FromSeconds(faults.Slow));
        var name = "";
        byte[] answer;
        try
        {
            var body = await ReadBody(http.Request);
            var request = Decrypt(body);
            name = request.Call;
            if (faults.TakeSwallow(name))
            {
                http.Abort();
                return;
            }
            if (faults.TakeFailure(name) is { } code) throw new RefusedException("通信に問題が起きました。", code);
            if (!calls.TryGetValue(name, out var call)) throw new RefusedException("この操作は、まだ使えません。", ApiConstants.ERROR_CODE_BAD_STATUS) { Reason = $"no call {name}" };
            var number = http.Request.Headers[ApiConstants.CALL_NUMBER].ToString();
            answer = number.Length <= LongestNumber ? Execute(call, request, number) : throw Unreadable("the call number is too long");
        }
        catch (Exception fault) when (fault is OperationCanceledException || http.RequestAborted.IsCancellationRequested)
        {
            // The client has disconnected, or the server is ending.
            return;
        }
        catch (RefusedException refusal)
        {
            Log.Info($"{name} refused: {refusal.Message.ReplaceLineEndings(" ")} {refusal.Reason}");
            answer = Envelope.WriteError(refusal.Code, refusal.Message);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // The account is unchanged: the player can free some disk space and try again.
            Log.Error($"{name}: {e.Message}");
            answer = Envelope.WriteError(ApiConstants.ERROR_CODE_POP_MSG, "セーブデータを保存できませんでした。\n空き容量と、保存先のフォルダに\n書き込めることをお確かめください。");
        }
        catch (Exception e)
        {
            Log.Error($"{name}: {e}");
            answer = Envelope.WriteError(ApiConstants.ERROR_CODE_BAD_STATUS, "サーバーで問題が起きました。\nデータは、そのままです。\nもう一度お試しください。");
        }

        if (faults.TakeDrop(name))
        {
            http.Abort();
            return;
        }
        http.Response.ContentType = "application/json; charset=utf-8";
        http.Response.ContentLength = answer.Length;
        await http.Response.Body.WriteAsync(answer);
    }

    /// <summary>Records a payment that a storefront reports. Returns false for an invalid notice.</summary>
    public async Task<bool> RecordPayment(PaymentNotice? notice, HttpRequest request)
    {
        if (notice == null || !request.HasFormContentType || request.ContentLength is null or > LongestRequest) return false;
        var id = (await request.ReadFormAsync())[ApiConstants.PAYMENT_ID].ToString();
        lock (context)
        {
            if (isOver || id is "" or { Length: > 64 } || context.Accounts.Find(notice.UserId) is not { } saved) return false;
            try
            {
                new PaymentBook(context, saved.Account, notice.Platform).Record(id, notice.Sold, notice.Price);
                saved.Save();
                return true;
            }
            catch (Exception fault)
            {
                // The storefront reports the payment again until it is saved.
                saved.Undo();
                Log.Error($"the payment {id}: {fault.Message}");
                throw;
            }
        }
    }

    /// <summary>Returns the answer to a call. All changes have been saved by then.</summary>
    byte[] Execute(Call call, Request request, string number)
    {
        // One call at a time: a machine has one player, and the rules may read several accounts.
        lock (context)
        {
            if (isOver) throw new OperationCanceledException();
            context.ReloadTables();
            var saved = call.FindCaller(request);
            if (saved.AnswerTo(number) is { } earlier) return earlier.Text(context.Secrets);
            if (context.UsedCallNumbers.Contains(number)) throw new RefusedException("この操作は、もう終わっています。", ApiConstants.ERROR_CODE_DATA_NOT_FOUND) { Reason = "this call was already carried out or given up" };
            try
            {
                saved.Account.SyncWithClock(context);
                var changes = number == "" ? null : new AccountChanges(saved.Account);
                var answer = call.Answer(saved.Account, request);
                FillCommonFields(answer, call, saved.Account);
                var text = envelope.Write(answer);
                var kept = changes?.ToAnswer(number, request.Text(ApiConstants.UUID, ""), context.Master).SetText(text, call.HasSecret ? context.Secrets : null);
                saved.Save(kept?.MergeGains(saved.AnswerTo(request.Text(ApiConstants.OPEN_NUMBER, ""))));
                if (saved.AnswerTo(number) != null) context.UsedCallNumbers.Add(number);
                return text;
            }
            catch
            {
                saved.Undo();
                throw;
            }
        }
    }

    /// <summary>Fills in what many records share: the call's name, the player, the header and the items. Other missing texts become empty.</summary>
    void FillCommonFields(object answer, Call call, Account player)
    {
        foreach (var field in answer.GetType().GetFields().Where(field => field.GetValue(answer) == null))
            if (field.FieldType == typeof(UserInfoEntity.UserInfo)) field.SetValue(answer, new PlayerRecords(context, player).Header());
            else if (field.FieldType == typeof(List<ItemEntity.ItemInfo>)) field.SetValue(answer, new PlayerRecords(context, player).Items());
            else if (field.FieldType == typeof(string))
                field.SetValue(answer, field.Name switch { "api_name" => call.Name, "user_id" => player.UserId, _ => "" });
    }

    static async Task<string> ReadBody(HttpRequest request)
    {
        if (!request.HasFormContentType || request.ContentLength is null or > LongestRequest) throw Unreadable("no form, or too large");
        try
        {
            var form = await request.ReadFormAsync();
            return form[ApiConstants.JSON_DATA].ToString();
        }
        catch (Exception e) when (e is InvalidDataException or IOException)
        {
            throw Unreadable(e.Message);
        }
    }

    static Request Decrypt(string body)
    {
        try
        {
            return new Request(Json.Read<Dictionary<string, string>>(AES256Cipher.AES_decrypt(body, CommonConstants.AES_KEY)) ?? []);
        }
        catch (Exception e) when (e is FormatException or CryptographicException or JsonException)
        {
            throw Unreadable(e.Message);
        }
    }

    static RefusedException Unreadable(string reason) =>
        new("通信の内容を読み取れませんでした。\nもう一度お試しください。", ApiConstants.ERROR_CODE_BAD_STATUS) { Reason = reason };
}
