/*
 * Lists four stages of GIVENTABLE, at 20, 50, 100 and 180, with the thanks and the items for each.
 */
import { collected } from '#content/goods/collections';
import { rows } from '@/cfg';
import { ItemConst as Item } from '@/zvframework/ItemConst';

const [GINGER, WOOD] = [104_001_605, 10_002_121];

/**
 * Each tuple holds the amount to reach, an icon, a title, the thanks, and pairs of item id and
 * count. The amounts rise from row to row.
 */
export default rows(
  'food_and_clothing_contribution_stage_db',
  'slot1',
  collected('GIVENTABLE', [
    [20, 'pot-of-food', '第一口大锅', '汤婶谢谢你。锅到了，辣已经加了。', [[GINGER, 4]]],
    [
      50,
      'seedling',
      '种子分到每家',
      '谷技术员谢谢你。种子他数过，一粒没少。',
      [
        [GINGER, 6],
        [WOOD, 10],
      ],
    ],
    [100, 'scarf', '每人一条围巾', '暖叔谢谢你。围巾他先捂热了，才分出去。', [[Item.ITEM_ID_MANOR_BRICK_GLOVE, 5]]],
    [
      180,
      'sheaf-of-rice',
      '粮仓满了，老鼠也知道了',
      '柴婶谢谢你。她称了三回，三回都往上添。',
      [
        [Item.ITEM_ID_MANOR_BRICK_GLOVE, 8],
        [GINGER, 10],
      ],
    ],
  ]),
);
