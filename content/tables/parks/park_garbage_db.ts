/*
 * Makes a piece of litter from each route that belongs to `park_garbage_db`, lying at the route's
 * first point.
 */
import { routes } from '#content/city/plan';
import { rows } from '@/cfg';

/** The picture of each piece of litter, and what the player says about it. */
const pieces: readonly (readonly [look: string, says: string])[] = [
  ['chopstick', '一根筷子。另一根呢？'],
  ['halfKite', '半只风筝。哪半边赢了？'],
  ['sock', '袜子。有人凉快着回家。'],
  ['glove', '它还保持着招手。'],
  ['umbrella', '伞在，那天肯定没下雨。'],
  ['bottle', '奶瓶。他长大得真快。'],
  ['horse', '少了这颗子，谁赢的？'],
  ['clock', '闹钟。难怪有人睡过头。'],
  ['peel', '香蕉。还好我先看见它。'],
  ['wheel', '一个轮子。车走了？'],
  ['halfBook', '撕掉的是结局，当然。'],
  ['candle', '蜡烛。愿望应该带走了。'],
];

export default rows(
  'park_garbage_db',
  'common',
  routes
    .filter(({ table }) => table === 'park_garbage_db')
    .map(({ id, points: [posName] }) => {
      // Pictures repeat after twelve: id 1 takes the chopstick, 12 the candle, and 13 the
      // chopstick again. Ids must start at 1, because 0 would give index -1 and no piece.
      const [look, says] = pieces[(id - 1) % pieces.length]!;
      return { id, posName: posName!, icon: `game/parks/${look}`, says };
    }),
);
