import { LEAVES, STICKY_RICE } from '#content/goods/dragonboat/zongzi';
import { BONE } from '#content/goods/pets';
import { rows } from '@/cfg';
import type { ItemAmount } from '@/game/bag/rows';
import { type DragonBoatRewardRow, REWARD } from '@/game/dragonboat/rows';
import { ItemConst as Item } from '@/zvframework/ItemConst';

const [BAOZI, KITE, FAN, BOX, CHIME, TEA] = [104001002, 104002102, 104002209, 104002218, 104002208, 104002217];
type Gift = [name: string, desc: string, items: ItemAmount[], more?: Partial<DragonBoatRewardRow>];

// A gift every 50 尺: one a day for a player who works, worth an hour or two of work. The best ones are where players might like to stop.
const gifts: Gift[] = [
  [
    '一捆粽叶',
    '够包四只。龙说够包三只，有一只不算。',
    [
      [LEAVES, 4],
      [STICKY_RICE, 4],
    ],
  ],
  ['一笼肉包', '袁嫂送来的。她说粽子是客人，包子是家里人。', [[BAOZI, 5]]],
  ['岸上的礼盒', '系着红绳，漂在水上，写着“给划得最慢的”。', [[BOX, 1]]],
  ['委托币', '帮过的忙顺着水漂回来了。', [[Item.ITEM_ID_TRUST_COIN, 3]]],
  [
    '跟船走的小家伙',
    '三只里挑一只。它们在岸上跟着跑了二百五十尺。要是都认识了，就送你一包骨头。',
    [
      [BONE, 6],
      [Item.ITEM_ID_TRUST_COIN, 3],
    ],
    { type: REWARD.pet, icon: 'icon/paw-prints', bShowLight: 1 },
  ],
  ['折扇', '龙嫌热，扇的却是粽子，好让味道过来。', [[FAN, 1]]],
  ['加速券', '给工匠的，不是给龙的。龙问了两遍。', [[Item.ITEM_ID_BUILD_SPEDD_ADD_ITEM, 1]]],
  ['龙舟头带', '划了四百尺的人才系得住。', [[129_034_021, 1]], { bShowLight: 1 }],
  ['免广告券', '省下的三十秒，可以多划三十下。', [[Item.ITEM_ID_FREE_AD_TICKET, 1]]],
  ['风筝', '挂在桥上的，没人来认。线还很长。', [[KITE, 1]]],
  [
    '又一捆粽叶',
    '岸上的人看出来了，这船是靠吃的走。',
    [
      [LEAVES, 6],
      [STICKY_RICE, 6],
    ],
  ],
  ['风铃', '船一动它就响，龙以为是开饭。', [[CHIME, 1]]],
  ['积分', '六十颗星星，捞上来还是湿的。', [[Item.ITEM_ID_LOYALTY, 60]]],
  ['委托券', '还想多帮一个忙，就用它。', [[Item.ITEM_ID_TRUST_CARD, 1]]],
  ['茶具', '对岸的人请喝茶。茶凉了，茶具归你。', [[TEA, 1]]],
  [
    '终点',
    '绳子剪断了。八百尺，它终于吃到了。',
    [
      [129_034_022, 1],
      [Item.ITEM_ID_GOLD, 200],
    ],
    { bShowLight: 1 },
  ],
];

export default rows(
  'dragon_boat_reward_db',
  'common',
  gifts.map(([name, desc, rewardParams, more], i) => ({ id: i + 1, dis: 50 * (i + 1), type: REWARD.items, rewardParams, name, desc, ...more })),
);
