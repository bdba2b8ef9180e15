import { rows } from '@/cfg';
import { ItemConst as Item } from '@/zvframework/ItemConst';

const { ITEM_ID_YEAR2024_FU_JIE: KNOTS, ITEM_ID_BLESS_FLOWER: LAMP, ITEM_ID_YEAR2024_RED_ENVELOPE: ENVELOPE } = Item;
const [FIREWORK, STARS, SPARKLER, GREAT, WILLOW, LION_HAT] = [10_000_260, 10_000_261, 10_000_268, 10_000_267, 10_000_272, 10_000_250];

// The first reward comes on the first day, and then one about every three days. A player who comes every day has all of them by the last week.
const prizes: readonly [need: number, itemId: number, amount: number][] = [
  [50, SPARKLER, 3],
  [200, KNOTS, 15],
  [500, LAMP, 1],
  [900, FIREWORK, 6],
  [1400, ENVELOPE, 3],
  [2000, KNOTS, 40],
  [2700, STARS, 5],
  [3400, LAMP, 2],
  [4200, KNOTS, 60],
  [5000, LION_HAT, 1],
  [6000, ENVELOPE, 5],
  [7000, GREAT, 4],
  [8000, KNOTS, 100],
  [9000, LAMP, 4],
  [10_000, WILLOW, 12],
];

export default rows(
  'year2024_personal_progress_reward_db',
  'common',
  prizes.map(([needDragonWoodNum, itemId, amount], i) => ({
    id: i + 1,
    needDragonWoodNum,
    reward: [itemId, amount],
    ...((itemId === LION_HAT || itemId === WILLOW) && { bLight: 1 }),
    // The pet 大毛 comes with this last reward, so its photo is the icon.
    ...(itemId === WILLOW && { icon: 'icon/photo-lion' }),
  })),
);
