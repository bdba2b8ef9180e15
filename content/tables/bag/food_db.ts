import { foods, treats } from '#content/goods/foods';
import { rows } from '@/cfg';
import type { FoodRow } from '@/game/bag/rows';

/** Effects of some foods besides those on the body values, by item id. */
const special: Record<number, Partial<FoodRow>> = {
  104001103: { bShort: true, perRatio: 2 },
  104001303: { excitedDuration: 5 },
  104001604: { buffId: 704002001 },
  104001605: { buffId: 704002002 },
  104001501: { bTall: true, perRatio: 2 },
  104001711: { stunRatio: 0.3 },
  104001802: { verb: '贴上' },
  104001803: { verb: '贴上' },
  104001805: { verb: '擦上', stunRatio: 0.1 },
  104001807: { verb: '喝掉' },
  104001901: { verb: '喝掉' },
  104001902: { verb: '泡着喝' },
};

/** Game minutes to eat something that raises fullness by `full`: 30 for a large meal, 2 for a sweet. */
const minutes = (full: number) => Math.min(30, 2 + Math.round(full / 2));

export default rows(
  'food_db',
  'common',
  foods.flatMap(([, , list]) =>
    list.map(([id, , , , fullNum, healthNum]) => ({
      id,
      fullNum,
      healthNum,
      ...(treats[id] && { feelNum: treats[id] }),
      needMins: minutes(fullNum),
      ...special[id],
    })),
  ),
);
