import { rows } from '@/cfg';
import type { StageRow } from '@/game/sandtable/rows';

/** The speed that each field of an opponent adds, as a part of its castle's speed. */
const FIELD = 0.14;
/** Soldiers a second that each field of the player adds, on all boards. */
const MINE = 0.25;
/** Factors of the opponents' speed: easy, normal and hard. */
const HARD = [0.8, 1, 1.25] as const;
const round = (value: number): number => Math.round(value * 1000) / 1000;

/** `speed`: soldiers a second of an opponent's castle. `waits`: least and most seconds between two of their decisions. */
function stage(id: number, prefabName: string, speed: number, waits: readonly [number, number], hardLevel: StageRow['hardLevel'] = 2): StageRow {
  const [one, two, three] = HARD.map((hard) => round(speed * hard)) as [number, number, number];
  return {
    ...{ id, prefabName, hardLevel, swichMin: waits[0], switchMax: waits[1] },
    ...{ l1SelfAddRatio: MINE, l1EnemyRatio: one, l1EnemyAddRatio: round(one * FIELD) },
    ...{ l2SelfAddRatio: MINE, l2EnemyRatio: two, l2EnemyAddRatio: round(two * FIELD) },
    ...{ l3SelfAddRatio: MINE, l3EnemyRatio: three, l3EnemyAddRatio: round(three * FIELD) },
  };
}

export default rows('stage_db', 'common', [
  stage(1, 'first', 1, [5, 7], 1),
  stage(2, 'corners', 1, [4, 6], 1),
  stage(3, 'middle', 1.1, [4, 6], 1),
  stage(4, 'gates', 3.5, [3, 5]),
  stage(5, 'river', 3.7, [3, 5]),
  stage(6, 'pincer', 1.7, [3, 5]),
  stage(7, 'triangle', 2.1, [3, 5]),
  stage(8, 'island', 1.45, [3, 5]),
  stage(9, 'stairs', 3, [3, 5]),
  stage(10, 'ring', 3.7, [3, 5]),
  stage(11, 'crowd', 2.5, [3, 4]),
  stage(12, 'lanes', 2.4, [3, 4]),
  stage(13, 'first2', 2.8, [3, 4]),
  stage(14, 'four', 3.6, [3, 4]),
  stage(15, 'spoon', 2.6, [3, 4]),
  stage(16, 'corners2', 1.7, [3, 4]),
  stage(17, 'corner', 3.2, [3, 4]),
  stage(18, 'gates2', 2.9, [3, 4]),
  stage(19, 'bridges', 3.7, [3, 4]),
  stage(20, 'stairs2', 2.7, [2.5, 4]),
  stage(21, 'pincer2', 3.1, [2.5, 4]),
  stage(22, 'island2', 3, [2.5, 4]),
  stage(23, 'ring2', 2.7, [2.5, 4]),
  stage(24, 'triangle2', 2.8, [2.5, 3.5]),
  stage(25, 'spoon2', 2.6, [2.5, 3.5]),
  stage(26, 'crowd2', 2.6, [2.5, 3.5]),
  stage(27, 'lanes2', 2.35, [2.5, 3.5]),
  stage(28, 'four2', 2.4, [2.5, 3.5]),
  // The boards of the bosses, who decide slowly at first.
  stage(29, 'boss1', 2.4, [5, 7]),
  stage(30, 'boss2', 2.8, [5, 7]),
  stage(31, 'boss3', 2.3, [5, 7]),
  stage(32, 'boss4', 2.1, [5, 7]),
  stage(33, 'boss5', 3.8, [5, 7]),
]);
