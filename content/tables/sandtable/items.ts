/*
 * Makes a bag item for each fighter of the sand table, and adds the keepsake bottle of sand.
 */
import { goods } from '#content/goods/goods';
import { fighters } from '#content/goods/sandtable/fighters';
import { rows } from '@/cfg';
import { ItemConst } from '@/zvframework/ItemConst';

/**
 * Keyed by fighter id: 132000003 becomes `card-popcorn`. A new fighter needs an entry, or its icon
 * reads `card-undefined`.
 */
const ICON: Record<number, string> = {
  1: 'smiling-face-with-smiling-eyes',
  132000002: 'steaming-bowl',
  132000003: 'popcorn',
  132000004: 'chess-pawn',
  132000005: 'rescue-workers-helmet',
  132000006: 'scroll',
};

// The player's fighters can't be sold or put away.
export default rows('item_template_db', 'common', [
  ...goods(
    'paper',
    '沙盘战斗',
    fighters.map(({ id, name }) => [id, name, `card-${ICON[id]}`, 0, '在电玩城的沙盘上，替你说话。', { flag: ItemConst.ITEM_FLAG_NO_SHOW }]),
  ),
  ...goods('keepsake', '沙盘战斗', [[132000010, '沙子小永兴', 'desert', 800, '全城吵完的架，都在这一小瓶里。摇一摇，还有点响。']]),
]);
