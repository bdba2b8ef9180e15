/*
 * Lists five stages of GIVENHOUSES, from 20 to 500, in the same tuple form as the stages for food
 * and clothes.
 */
import { collected } from '#content/goods/collections';
import { rows } from '@/cfg';
import { ItemConst as Item } from '@/zvframework/ItemConst';

/**
 * These are the plain grades, under the same ids that the houses ask for in their loads. So a
 * reward can go back into the rebuilding: the 40 bricks and 8 steel of the second stage cover the
 * 30 and 4 of a first load.
 */
const [BRICK, STEEL, WOOD] = [10_002_115, 10_002_118, 10_002_121];

// The rewards are material and a little food, not money, because the player gets them for donations.
export default rows(
  'rebuilding_contribution_stage_db',
  'slot1',
  collected('GIVENHOUSES', [
    [20, 'broom', '门口先扫出来', '袁嫂谢谢你。她说扫帚先到，包子后到。', [[BRICK, 20]]],
    [
      80,
      'brick',
      '墙有一人高了',
      '雷叔谢谢你。他谢得很响，我站远了一点。',
      [
        [BRICK, 40],
        [STEEL, 8],
      ],
    ],
    [
      180,
      'light-bulb',
      '路灯先亮一盏',
      '宋姐谢谢你。灯亮了，招牌还是缺一个字。',
      [
        [STEEL, 12],
        [WOOD, 12],
      ],
    ],
    [
      320,
      'bell',
      '钟楼又走了，慢三分',
      '葛老爷子谢谢你。他说这把牌，出得大方。',
      [
        [Item.ITEM_ID_MANOR_BRICK_GLOVE, 5],
        [WOOD, 20],
      ],
    ],
    [
      500,
      'trophy',
      '名单贴到了第二面墙',
      '老七谢谢你。名单歪了，他扶了一上午。',
      [
        [Item.ITEM_ID_MANOR_BRICK_GLOVE, 10],
        [BRICK, 100],
        [STEEL, 20],
      ],
    ],
  ]),
);
