/*
 * Sets the common numbers of the robot fights in a single row: bag, supplies, lottery, limits and
 * daily counts. Props are given by name and turned into ids while the table loads.
 */
import { propNamed } from '#content/goods/robotProps';
import { rows } from '@/cfg';
import type { Cell } from '@/game/robotfight/rows';
import { ItemConst } from '@/zvframework/ItemConst';

const GOLD = ItemConst.ITEM_ID_HAPPY_FIGHT_GOLD;
/** The nine cells in the middle of the bag. */
const middle = [3, 4, 5].flatMap((y) => [2, 3, 4].map((x): Cell => [x, y]));

/**
 * The three rewards belong by position to `supplyAccumulateNeed`: 5 brings the first, 15 the
 * second, 30 the third. A fourth step would need a field of its own.
 */
export default rows('happy_fight_base_config_db', 'common', [
  {
    id: 1,
    bagGridLenX: 6,
    bagGridLenY: 6,
    defaultBagGrids: middle,
    supplyGridCount: 3,
    dailySupplyDoubleCount: 3,
    supplyAccumulateNeed: [5, 15, 30],
    supplyAccumulateReward1: [[GOLD, 15]],
    supplyAccumulateReward2: [
      [GOLD, 30],
      [propNamed('枸杞水'), 1],
    ],
    supplyAccumulateReward3: [
      [GOLD, 50],
      [propNamed('倒抽屉'), 1],
    ],
    supplyRefreshCost: [GOLD, 5],
    lotteryRareGrade: 2,
    lotteryTurnHours: 12,
    maxHp: 400,
    maxPower: 50,
    maxDodge: 10,
    maxSpeed: 120,
    attackDamageRate: 60,
    dailyTrainCount: 5,
    dailyRankExpCount: 5,
    rankExp: 20,
    trainRate: 2,
    firstProps: [propNamed('平底锅'), propNamed('最后一卷纸'), propNamed('香蕉皮')],
  },
]);
