namespace Engine;

/// <summary>Where a line may end: anywhere in Japanese, but marks stay with their letters, and foreign words stay whole, in whatever letters.</summary>
static class LineBreaks
{
    const string NotFirst =
        "、。，．・：；？！゛゜ヽヾゝゞ々ー’”）〕］｝〉》」』】〙〗〟｠»‐゠–〜～‼⁇⁈⁉…‥" +
        "ぁぃぅぇぉっゃゅょゎゕゖァィゥェォッャュョヮヵヶㇰㇱㇲㇳㇴㇵㇶㇷㇸㇹㇺㇻㇼㇽㇾㇿ" +
        ",.:;?!)]}%％‰℃°′″";
    const string NotLast = "‘“（〔［｛〈《「『【〘〖〝｟«([{￥¥$＄£#＃№";

    public static bool Between(int before, int after)
    {
        if (after is ' ' or '　')
            return false;
        if (before is ' ' or '　')
            return true;
        if (after <= 0xffff && NotFirst.Contains((char)after) || before <= 0xffff && NotLast.Contains((char)before))
            return false;
        // A number stays with what it counts.
        if (before is >= '0' and <= '9' && !InWord(after))
            return false;
        if (before == after && before is '―' or '—' or '─')
            return false;
        return !(InWord(before) && InWord(after) || IsKatakana(before) && IsKatakana(after));
    }

    static bool IsKatakana(int code) => code is (>= 'ァ' and <= 'ヺ') or 'ー';

    /// <summary>Japanese phrases begin after a mark, or with a meaning, in kanji or katakana, after hiragana.</summary>
    public static bool BeginsPhrase(int before, int after) =>
        before is '、' or '。' || before is (>= 'ぁ' and <= 'ゖ') or '」' && (IsKanji(after) || IsKatakana(after));

    /// <summary>A word of kanji is torn, or loses the hiragana that belong to it.</summary>
    public static bool Tears(int before, int after) => IsKanji(before) && (IsKanji(after) || after is >= 'ぁ' and <= 'ゖ');

    static bool IsKanji(int code) => code is (>= '一' and <= '鿿') or '々';

    static bool InWord(int code) => code is < 0x2e80 or (>= '０' and <= 'ｚ');
}
