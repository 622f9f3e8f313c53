namespace Engine;

/// <summary>Where a line may end: anywhere in Japanese, except between a letter and its punctuation and within words in katakana or foreign letters.</summary>
static class LineBreaks
{
    const string NotFirst =
        "、。，．・：；？！゛゜ヽヾゝゞ々ー’”）〕］｝〉》」』】〙〗〟｠»‐゠–〜～‼⁇⁈⁉…‥" +
        "ぁぃぅぇぉっゃゅょゎゕゖァィゥェォッャュョヮヵヶㇰㇱㇲㇳㇴㇵㇶㇷㇸㇹㇺㇻㇼㇽㇾㇿ" +
        ",.:;?!)]}%％‰℃°′″";
    const string NotLast = "‘“（〔［｛〈《「『【〘〖〝｟«([{￥¥$＄£#＃№";

    public static bool CanBreak(int before, int after)
    {
        if (after is ' ' or '　')
            return false;
        if (before is ' ' or '　')
            return true;
        if (after <= 0xffff && NotFirst.Contains((char)after) || before <= 0xffff && NotLast.Contains((char)before))
            return false;
        // A number stays with its unit.
        if (before is >= '0' and <= '9' && !InWord(after))
            return false;
        if (before == after && before is '―' or '—' or '─')
            return false;
        return !(InWord(before) && InWord(after) || IsKatakana(before) && IsKatakana(after));
    }

    static bool IsKatakana(int code) => code is (>= 'ァ' and <= 'ヺ') or 'ー';

    /// <summary>Whether a phrase begins here: after punctuation, or where kanji or katakana follow hiragana.</summary>
    public static bool BeginsPhrase(int before, int after) =>
        before is '、' or '。' || before is (>= 'ぁ' and <= 'ゖ') or '」' && (IsKanji(after) || IsKatakana(after));

    /// <summary>Whether a break here would split a word of kanji or separate it from its hiragana ending.</summary>
    public static bool SplitsWord(int before, int after) => IsKanji(before) && (IsKanji(after) || IsHiragana(after));

    /// <summary>
    /// Whether a break here may split a word of hiragana. The end of a word is only certain after a particle that follows kanji or katakana:
    /// 「お茶が」, 「港では」.
    /// </summary>
    /// <param name="third">The letters before the break, starting with the third last; 0 if there is none.</param>
    public static bool SplitsHiragana(int third, int second, int before, int after)
    {
        if (!IsHiragana(before) || !IsHiragana(after) || before == 'を') return false;
        // If one of these letters follows, it is usually part of a verb, not a particle: 「上がる」, 「落とす」.
        var ofVerbs = before switch
        {
            'は' or 'に' or 'の' or 'へ' => "",
            'が' => "るりれろっらげ",
            'も' => "るりれろっらし",
            'で' => "るりれすしき",
            'と' => "すしさせう",
            'や' => "すしさせっか",
            _ => null,
        };
        if (ofVerbs == null || ofVerbs.Contains((char)after) || "はもがをにのへとでや".Contains((char)after)) return true;
        var word = before is 'は' or 'も' or 'の' && second is 'に' or 'で' or 'と' or 'の' or 'へ' or 'か' ? third : second;
        return IsHiragana(word) || word is 0 or '、' or '。' or ' ' or '　' or '\n';
    }

    static bool IsHiragana(int code) => code is >= 'ぁ' and <= 'ゖ';

    static bool IsKanji(int code) => code is (>= '一' and <= '鿿') or '々';

    static bool InWord(int code) => code is < 0x2e80 or (>= '０' and <= 'ｚ');
}
