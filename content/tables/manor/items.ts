/*
 * Adds the manor's shovel, gloves and seed to the item table, followed by the decorations from
 * `goods/manor`.
 */
import { goods } from '#content/goods/goods';
import { decorateItems } from '#content/goods/manor';
import { rows } from '@/cfg';
import { ItemConst as Item } from '@/zvframework/ItemConst';

/**
 * The two tools need separate `goods` calls because their source texts differ.
 */
export default rows('item_template_db', 'common', [
  ...goods('tool', '家园', [[Item.ITEM_ID_MANOR_SHOVEL, '家园铲子', 'shovel', 0, '挖掉一块，心里就先盖好了一块。']]),
  ...goods('tool', '捐献谢礼、今日物资', [[Item.ITEM_ID_MANOR_BRICK_GLOVE, '劳保手套', 'pale-gloves', 0, '手心磨破的地方，补了一颗心。']]),
  ...goods('farming', '江滨', [[Item.ITEM_ID_MONEY_TREE_SEED, '摇钱树种子', 'seeds-coin', 0, '种下去先别摇。']]),
  ...decorateItems,
]);
