namespace MirelQuorin.Artist;

/// <summary>A beat of Japanese speech: its vowel (a i u e o, n, or ' ' for silence) and its relative length.</summary>
/// <param name="Mark">The punctuation mark after it that ends the sentence, if any.</param>
/// <param name="HasConsonant">Whether a consonant stands before the vowel.</param>
readonly record struct Mora(char Vowel, float Length, bool HasConsonant, char Mark = ' ')
{
    const string Rows = "あいうえお";
    static readonly string[] syllables =
    [
        "あかさたなはまやらわがざだばぱぁゃ", "いきしちにひみりぎじぢびぴぃゐ", "うくすつぬふむゆるぐずづぶぷぅゅゔ", "えけせてねへめれげぜでべぺぇゑ", "おこそとのほもよろをごぞどぼぽぉょ",
    ];

    /// <summary>Splits a text into beats. A kanji counts as two, since its reading is unknown.</summary>
    public static List<Mora> Read(string text)
    {
        var morae = new List<Mora>();
        foreach (var sign in text)
        {
            var kana = sign is >= 'ァ' and <= 'ヶ' ? (char)(sign - 'ァ' + 'ぁ') : sign;
            var row = Array.FindIndex(syllables, row => row.Contains(kana));
            if ("ゃゅょぁぃぅぇぉ".Contains(kana) && morae.Count > 0 && morae[^1].Vowel != ' ') morae[^1] = morae[^1] with { Vowel = "aiueo"[row] };
            else if (row >= 0) morae.Add(new("aiueo"[row], 1, !Rows.Contains(kana)));
            else if (kana == 'ん') morae.Add(new('n', .9f, false));
            else if (sign == 'ー' && morae.Count > 0) morae[^1] = morae[^1] with { Length = morae[^1].Length + .9f };
            else if (kana == 'っ') morae.Add(new(' ', .6f, false));
            else if (sign == '、' || sign == '　' && morae.Count > 0 && morae[^1].Vowel != ' ') morae.Add(new(' ', 1.1f, false));
            else if (sign is '…' or '―') morae.Add(new(' ', .8f, false));
            else if (sign is '。' or '！' or '？')
            {
                var last = morae.FindLastIndex(mora => mora.Vowel != ' ');
                if (last >= 0) morae[last] = morae[last] with { Mark = sign };
                morae.Add(new(' ', 2.2f, false));
            }
            else if (sign is >= '一' and <= '鿿' or '々')
            {
                var dice = new Dice(sign);
                morae.Add(new(dice.Pick('a', 'i', 'u', 'o', 'e'), 1, true));
                morae.Add(new(dice.Pick('a', 'i', 'u', 'o', 'n'), 1, dice.Next() < .6f));
            }
        }
        while (morae.Count > 0 && morae[^1].Vowel == ' ') morae.RemoveAt(morae.Count - 1);
        while (morae.Count > 0 && morae[0].Vowel == ' ') morae.RemoveAt(0);
        return morae;
    }
}
