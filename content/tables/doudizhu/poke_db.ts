import { rows } from '@/cfg';

/** 3 to K, A and 2 by their ranks; for who computes endings nothing stands beside a two. */
const rank = (suit: number, n: number) => ({ id: 13 * suit + n, value: n + 2, spr: `poke/${13 * suit + n}`, brokeValue: n === 13 ? 16 : n + 2 });

export default rows('poke_db', 'common', [
  ...[0, 1, 2, 3].flatMap((suit) => Array.from({ length: 13 }, (_, i) => rank(suit, i + 1))),
  { id: 53, value: 16, spr: 'poke/53', brokeValue: 18 },
  { id: 54, value: 17, spr: 'poke/54', brokeValue: 19 },
]);
