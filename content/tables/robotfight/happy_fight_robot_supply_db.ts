/*
 * Lists what a robot may complain of, which items help and what the player gets for them. The
 * position in the list becomes the id.
 */
import { rows } from '@/cfg';
import { ItemConst } from '@/zvframework/ItemConst';

const GOLD = ItemConst.ITEM_ID_HAPPY_FIGHT_GOLD;
const [PLASTIC, CARDBOARD, SCRAP, DEVICE] = [101, 102, 103, 104];
const [TAPE, BATTERY, SOAP, SPONGE] = [104_003_012, 104_003_013, 104_003_105, 104_003_107];
/**
 * The numbers have gaps, here between gear and plug, so each id is written out instead of being
 * counted up.
 */
const [SCREW, GEAR, PLUG, SPRING] = [104_003_201, 104_003_202, 104_003_204, 104_003_205];

/** Food orders: the complaint, the items that help, coins and experience. Most of the items lie in the streets. */
const hungers: readonly (readonly [desc: string, needItems: [number, number][], coins: number, exp: number])[] = [
  ['左边胳膊，咔哒咔哒的。', [[SCREW, 1]], 8, 12],
  ['肚子里有个齿轮在打滑。', [[GEAR, 1]], 10, 16],
  ['想跳，跳不起来。', [[SPRING, 1]], 9, 14],
  ['电量百分之三，别慌。', [[BATTERY, 1]], 9, 14],
  ['外壳裂了道缝，漏风。', [[TAPE, 1]], 8, 12],
  ['昨晚打完没洗澡。', [[SOAP, 1]], 7, 10],
  ['有油渍。不是我吃的。', [[SPONGE, 1]], 7, 10],
  ['插头松了，说话断断……续续。', [[PLUG, 1]], 9, 14],
  ['来两斤铁，要脆的。', [[SCRAP, 4]], 6, 10],
  ['塑料瓶，听个响也行。', [[PLASTIC, 6]], 5, 8],
  ['纸壳子垫脚，暖和。', [[CARDBOARD, 5]], 6, 9],
  ['想见见老同事。', [[DEVICE, 2]], 7, 11],
  ['今天什么都不缺，陪我站会儿。', [], 3, 5],
  [
    '铁和纸壳，做个三明治。',
    [
      [SCRAP, 2],
      [CARDBOARD, 2],
    ],
    7,
    11,
  ],
  ['膝盖，两颗螺丝，老毛病。', [[SCREW, 2]], 12, 18],
];

/**
 * A new complaint belongs at the end, or the ids of those behind it shift. The thirteenth needs no
 * items and still brings 3 coins and 5 experience.
 */
export default rows(
  'happy_fight_robot_supply_db',
  'common',
  hungers.map(([desc, needItems, coins, rewardExp], i) => ({ id: i + 1, needItems, rewardItem: [GOLD, coins] as [number, number], rewardExp, desc })),
);
