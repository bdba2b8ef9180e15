import { rows } from '@/cfg';

/** Returns a card: `n` is 1 for a three and 13 for a two. `brokeValue`: its number for the solver, in which a two has no neighbour. */
const rank = (suit: number, n: number) => ({ id: 13 * suit + n, value: n + 2, spr: `poke/${13 * suit + n}`, brokeValue: n === 13 ? 16 : n + 2 });

export default rows('poke_db', 'common', [
  ...[0, 1, 2, 3].flatMap((suit) => Array.from({ length: 13 }, (_, i) => rank(suit, i + 1))),
  { id: 53, value: 16, spr: 'poke/53', brokeValue: 18 },
  { id: 54, value: 17, spr: 'poke/54', brokeValue: 19 },
]);
