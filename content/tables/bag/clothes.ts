/*
 * Makes item rows of everything to wear, together with a few things for the hand and the shelf.
 * Clothes and cloaks come from shared lists and are only rearranged here, the rest is written out.
 */
import { cloaks } from '#content/goods/cloaks';
import { clothes } from '#content/goods/clothes';
import { goods } from '#content/goods/goods';
import { rows } from '@/cfg';
import { ItemConst as Item } from '@/zvframework/ItemConst';

/**
 * A clothes entry has a field before its description that is skipped here. The prefixes `cloth-`
 * and `cloak-` keep icons apart when a skin and a look share a name.
 */
export default rows('item_template_db', 'common', [
  ...goods(
    'clothes',
    '新衣裳',
    clothes.map(([id, name, price, skin, , desc]) => [id, name, `cloth-${skin}`, price, desc]),
  ),
  ...goods(
    'clothes',
    '爱淘',
    cloaks.map(([id, name, price, look, desc]) => [id, name, `cloak-${look}`, price, desc]),
  ),
  ...goods('hat', '永兴的猫', [[Item.ITEM_ID_ROLE_HAT, '猫叼来的帽子', 'billed-cap', 0, '洗过三遍，还是有猫的意见。']]),
  ...goods('hat', '文友山庄', [[10056, '土豪的墨镜', 'gold-sunglasses', 0, '戴上以后，看什么都像自己的。']]),
  ...goods('daily', '爱淘', [[Item.ITEM_ID_NEW_PHONE, '新手机', 'mobile-phone', 680, '第一个电话打给谁，你早就想好了。']]),
  ...goods('keepsake', '永兴工地', [[104_006_010, '补过的手套', 'gold-gloves', 0, '左手大拇指是新补的。说是借的，没人来要。']]),
  ...goods('keepsake', '永兴', [[8111, '幸运珠', 'nazar-amulet', 0, '握在手里，好事就不好意思不来。']]),
]);
