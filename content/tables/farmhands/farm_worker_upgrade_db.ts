import { farmhands, parents, TALENT } from '#content/goods/farmhands';
import { rows } from '@/cfg';
import type { FarmWorkerUpgradeRow } from '@/game/farmhands/rows';

/** Fragments for the next star, and the levels that the worker's first, second and third talent have with the present star. */
const stars: readonly [needFragment: number, levels: readonly number[]][] = [
  [10, [1]],
  [20, [2]],
  [40, [2, 1]],
  [80, [3, 2]],
  [0, [3, 2, 2]],
];
/** The player's parents have a single star, and no fragments. */
const PARENTS = [[0, [2]]] as const;

const starsOf = ({ id, talents }: (typeof parents)[number], all: readonly (readonly [number, readonly number[]])[]): FarmWorkerUpgradeRow[] =>
  all.map(([needFragment, talentLevels], i) => ({
    id: id * 10 + i + 1,
    workerId: id,
    starLevel: i + 1,
    needFragment,
    talentIds: talents.slice(0, talentLevels.length).map((talent) => TALENT[talent]),
    talentLevels: [...talentLevels],
  }));

export default rows('farm_worker_upgrade_db', 'common', [
  ...parents.flatMap((one) => starsOf(one, PARENTS)),
  ...farmhands.flatMap((one) => starsOf(one, stars)),
]);
