/*
 * Builds the items of the New Year street in three groups: presents, things that count as money,
 * and one hat. Most ids come from `ItemConst`, the others are written out.
 */
import { goods } from '#content/goods/goods';
import { rows } from '@/cfg';
import { ItemConst as Item } from '@/zvframework/ItemConst';

/**
 * Shared by all items below, so a change here reaches the whole season's goods at once.
 */
const festival = { flag: Item.ITEM_FLAG_SEASON };

export default rows('item_template_db', 'common', [
  ...goods('present', '新年街', [
    [10000280, '彩蛋礼盒', 'box-egg', 0, '从天上掉下来的，真的。', festival],
    [Item.ITEM_ID_NEW_YEAR_RED_BAG, '新年红包', 'red-envelope', 0, '先说吉利话，再摸厚薄。', festival],
    [Item.ITEM_ID_YEAR2024_RED_ENVELOPE, '街坊红包', 'gold-red-envelope', 0, '推了三个来回，才收进口袋。', festival],
    [Item.ITEM_ID_DRAGON_LIGHT_GIFT, '龙灯礼物', 'box-dragon', 0, '龙从嘴里吐出来的，还热着。', festival],
  ]),
  ...goods('money', '新年街', [
    [Item.ITEM_ID_YEAR2024_FU_JIE, '福结', 'red-knot', 0, '一个结，一句好话。', festival],
    [Item.ITEM_ID_DRAGON_WOOD, '龙木', 'red-wood', 0, '龙灯的骨头，轻，韧，香。', festival],
    [Item.ITEM_ID_BLESS_FLOWER, '祈福花灯', 'diya-lamp', 0, '放下水，愿望自己会走。', festival],
  ]),
  ...goods('hat', '新年街', [[10000250, '醒狮帽', 'lion', 0, '眼睛会眨，别问为什么。', festival]]),
]);
