/*
 * Collects the items of salvage: the magnet, the iron box and the medal are written out here,
 * while river finds and treasures come from their own lists. The medal's id comes from the story
 * that asks for it.
 */
import { goods } from '#content/goods/goods';
import { riverThings } from '#content/goods/river';
import { treasureThings } from '#content/goods/treasures';
import { MEDAL } from '#content/tables/salvage/river.story';
import { rows } from '@/cfg';
import { ItemConst as Item } from '@/zvframework/ItemConst';

export default rows('item_template_db', 'common', [
  ...goods('tool', '有福杂货', [[Item.ITEM_ID_MAGNET, '打捞磁铁', 'magnet', 95, '河底什么都有，就是没有你掉的那把。']]),
  ...goods('tool', '江滨', [[Item.ITEM_ID_IRON_BOX, '铁盒', 'wet-toolbox', 0, '锈住了。攒够十个一起撬，有伴儿就肯开。']]),
  ...goods('keepsake', '江滨', [[MEDAL, '游泳奖牌', 'wet-sports-medal', 0, '第三名。绳子系得特别紧，还是掉了。']]),
  ...riverThings,
  ...treasureThings,
]);
