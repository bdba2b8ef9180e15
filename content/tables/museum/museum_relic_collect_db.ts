/*
 * Defines the four collections of relics and what each one brings. Their ids come from
 * `COLLECTION`, and the `type` of a relic is checked against them, so a collection can't be
 * dropped while relics still refer to it.
 */
import { SOUVENIR } from '#content/goods/furniture';
import { COLLECTION } from '#content/goods/relics';
import { rows } from '@/cfg';
import { ItemConst as Item } from '@/zvframework/ItemConst';

/**
 * At three 元 a point, the rate given in `museum_relic_db.ts`, 30 points come to 90 元 and 60 points
 * to 180 元.
 */
const POINTS = Item.ITEM_ID_MUSEUM_INTEGRAL;
const [TEA_SET, LAMP, GAME] = [104002217, 104002211, 104002114];

/** Collections of relics. Each is rewarded once, with about a day's wage. */
export default rows('museum_relic_collect_db', 'screens', [
  {
    id: COLLECTION.eating,
    name: '吃饭',
    desc: '两千年前的人，最惦记的也是这一口。',
    rewards: [
      [TEA_SET, 1],
      [POINTS, 30],
    ],
  },
  {
    id: COLLECTION.working,
    name: '干活',
    desc: '活干完了，腰还记得。',
    rewards: [
      [SOUVENIR.worker, 1],
      [POINTS, 60],
    ],
  },
  {
    id: COLLECTION.home,
    name: '回家',
    desc: '路远的时候，就把家做小一点，揣着走。',
    rewards: [
      [LAMP, 1],
      [POINTS, 60],
    ],
  },
  {
    id: COLLECTION.playing,
    name: '玩',
    desc: '正经事都忘了，玩过的都留下来了。',
    rewards: [
      [GAME, 1],
      [POINTS, 30],
    ],
  },
]);
