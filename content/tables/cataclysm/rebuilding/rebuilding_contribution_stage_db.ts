import { collected } from '#content/goods/collections';
import { rows } from '@/cfg';
import { ItemConst as Item } from '@/zvframework/ItemConst';

const [BRICK, STEEL, WOOD] = [10_002_115, 10_002_118, 10_002_121];

// What comes back is material and a little food: nobody gives money to get money.
export default rows(
  'rebuilding_contribution_stage_db',
  'slot1',
  collected('GIVENHOUSES', [
    [20, 'broom', '门口先扫出来', [[BRICK, 20]]],
    [
      80,
      'brick',
      '墙有一人高了',
      [
        [BRICK, 40],
        [STEEL, 8],
      ],
    ],
    [
      180,
      'light-bulb',
      '路灯先亮一盏',
      [
        [STEEL, 12],
        [WOOD, 12],
      ],
    ],
    [
      320,
      'bell',
      '钟楼又走了，慢三分',
      [
        [Item.ITEM_ID_MANOR_BRICK_GLOVE, 5],
        [WOOD, 20],
      ],
    ],
    [
      500,
      'trophy',
      '名单贴到了第二面墙',
      [
        [Item.ITEM_ID_MANOR_BRICK_GLOVE, 10],
        [BRICK, 100],
        [STEEL, 20],
      ],
    ],
  ]),
);
