/*
 * Turns a link's number into a call of the matching CommonView method. The meaning of loadUrl
 * depends on the number: a summoning group, a quest group or a web address, and many links ignore
 * it. Ids are stored in static fields before the view is opened. OpensHere answers separately for
 * the numbers that stay over the current scene, so a change to those cases concerns both methods.
 */
namespace MirelQuorin;

/// <summary>Opens the links of banners, news and missions. The server identifies the destinations by numbers.</summary>
public sealed class CommonLink : SingletonComponentFast<CommonLink>
{
    /// <summary>Whether the link opens over the current scene, as shops and parties do.</summary>
    public static bool OpensHere(int linkType) => linkType is 51 or 53 or 61;

    /// <summary>Returns false if no link has that number.</summary>
    public bool LinkButton(int linkType, string loadUrl)
    {
        var view = CommonView.Instance;
        switch (linkType)
        {
            case 1: view.OnHome(); break;
            case 2: view.OnScene(Scenes.Mission); break;
            case 11:
                // Without an id, the group chosen before stays selected.
                if (!string.IsNullOrEmpty(loadUrl)) GachaView._gachaGroupId = loadUrl;
                view.OnGacha();
                break;
            case 21 or 22 or 23: view.OnQuest(); break;
            case 24:
                ApiCommonDto._questGroupId = loadUrl;
                view.OnQuest((int)QuestViewType.STYLE_LIST);
                break;
            // Must stand before the plain case 25, which takes links without an id to the general
            // quest view. The group has to be set first, because the event's archive path is built
            // from it.
            case 25 when !string.IsNullOrEmpty(loadUrl):
                (ApiCommonDto._questGroupId, ApiCommonDto._questTypeId) = (loadUrl, 3);
                view.OnQuestEventFromLink();
                break;
            case 25: view.OnQuest(); break;
            case 26: view.OnScene(Scenes.Dungeon); break;
            case 31: view.OnStyle((int)StyleViewType.STYLE_STR); break;
            case 32: view.OnStyle((int)StyleViewType.STYLE_AWAKE); break;
            case 33: view.OnStyle((int)StyleViewType.STYLE_GIFT); break;
            case 34: view.OnStyle((int)StyleViewType.STYLE_EQUIPMENT); break;
            case 41: view.OnEquipment((int)EqViewType.EQ_STR); break;
            case 42: view.OnEquipment((int)EqViewType.EQ_AWAKE); break;
            case 43: view.OnEquipment((int)EqViewType.EQ_SELL); break;
            case 51: view.OnBuyMoney(); break;
            case 52: view.OnExchange(); break;
            case 53: view.OpenPurchaseViewFromSpecialTab(); break;
            case 61: view.OnParty(); break;
            case 71: view.OnPvP(); break;
            case 99: WebPage.Open(loadUrl); break;
            default: return false;
        }
        // Means only that the number is known: a tap refused by the cooldown also ends here.
        return true;
    }
}
