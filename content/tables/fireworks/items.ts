/*
 * Puts the fireworks and one festival hat into the item table.
 */
import { fireworkItems } from '#content/goods/fireworks';
import { goods } from '#content/goods/goods';
import { rows } from '@/cfg';
import { ItemConst } from '@/zvframework/ItemConst';

/**
 * Marks the hat as seasonal; the fireworks bring their own fields from `fireworkItems`.
 */
const festival = { flag: ItemConst.ITEM_FLAG_SEASON };

export default rows('item_template_db', 'common', [
  ...fireworkItems,
  ...goods('hat', '新年街', [[129_011_201, '金醒狮帽', 'gold-lion', 0, '戴上它，锣鼓自己就响了，在心里。', festival]]),
]);
