/*
 * Asks the server for the goods of each kind of shop and checks that the small picture of each one
 * exists in the installed content.
 */
using MirelQuorin.Desktop;
using MirelQuorin.Tests.Backend;

namespace MirelQuorin.Tests;

public sealed class ShopPictureTests : ServerFixture
{
    /// <summary>Players must see what they buy. Styles, equipment and orbs have their pictures in different folders.</summary>
    [Theory]
    [InlineData(BuyType.MONEY)]
    [InlineData(BuyType.ITEM)]
    public async Task Whatever_is_sold_has_a_picture(BuyType kind)
    {
        await Client.Begin();
        var shop = await Client.Get<UserShopDto.UserShopInfo>("user_shop", "buy_type_id", $"{(int)kind}");
        Assert.All(shop.shop_group_list.SelectMany(group => group.shop_list), ware =>
        {
            // Orbs and formations lie directly in the folder of their file type, others one level
            // deeper by target type. The empty name leaves a double slash, which the file system
            // reads as one.
            var folder = (FileType)ware.file_type_id is FileType.SkillOrb or FileType.Formation ? "" : ware.target_type_id;
            Assert.True(System.IO.File.Exists(Path.Combine(Installation.Content, $"files/{ware.file_type_id}/{folder}/{ware.image_id}_ss.png")), ware.item_name);
        });
    }
}
