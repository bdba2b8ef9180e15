/*
 * Lists the gifts for seven days of signing in, a normal one and one for a video on each day.
 */
import { rows } from '@/cfg';
import type { Sign7Row, SignReward } from '@/game/sign/rows';

const [BUN, ROLL, NOODLES, GOLD] = [104001002, 104001004, 104001014, 2] as const;
const [YOYO, CHIME, BEAR, CANDLE] = [104002101, 104002208, 104002103, 104002207] as const;
const [GINGER, WIND] = [704002002, 704002011] as const;
/**
 * Kind 1 is an item. Gold is given this way too.
 */
const some = (id: number, amount: number): SignReward => [1, id, amount];
/**
 * Kind 2 is a buff, with the amount fixed at 1.
 */
const buff = (id: number): SignReward => [2, id, 1];
/**
 * One number serves as id and day, which the checks want equal. Days with a buff name it through
 * more: nameNormal on day 2, nameAd on day 4.
 */
const day = (no: number, normalRewards: SignReward, adRewards: SignReward, more: Partial<Sign7Row> = {}): Sign7Row => ({
  id: no,
  day: no,
  normalRewards,
  adRewards,
  ...more,
});

// Each day brings a snack or the pay for an hour or two. A video brings as much again.
export default rows('sign_7_db', 'common', [
  day(1, some(BUN, 2), some(GOLD, 20)),
  day(2, buff(GINGER), some(NOODLES, 1), { nameNormal: '姜汤一碗' }),
  day(3, some(GOLD, 30), some(YOYO, 2)),
  day(4, some(ROLL, 3), buff(WIND), { nameAd: '风风火火', bShowTag1: 1 }),
  day(5, some(CHIME, 1), some(GOLD, 40)),
  day(6, some(GOLD, 45), some(CANDLE, 1)),
  day(7, some(GOLD, 80), some(BEAR, 1), { bShowTag2: 1, bShowTip: 1 }),
]);
