import { farmhands, parents, TALENT } from '#content/goods/farmhands';
import { rows } from '@/cfg';
import type { FarmWorkerUpgradeRow } from '@/game/farmhands/rows';

/** Parts of him to the next star, and how good he is then at the first, the second and the third thing. */
const stars: readonly [needFragment: number, levels: readonly number[]][] = [
  [10, [1]],
  [20, [2]],
  [40, [2, 1]],
  [80, [3, 2]],
  [0, [3, 2, 2]],
];
/** Nobody collects his parents. */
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
