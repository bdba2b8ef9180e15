import { rows } from '@/cfg';
import type { ContracterMoveBrickStageRow } from '@/game/contractor/rows';

/** Kinds of bricks. */
const [red, paving, tile] = [1, 2, 3];

/**
 * A building site that runs for three real minutes and counts as six game hours. There is one basket for each worker, so a worker has to wait while a
 * full basket isn't sent off.
 */
const site = (id: number, productionLines: number[], targets: ContracterMoveBrickStageRow['targets']): ContracterMoveBrickStageRow => ({
  id,
  productionLines,
  basketGroup: 20 + id,
  basketAmount: 3,
  targets,
  stageDuration: 180,
  workDuration: 21_600,
});

// One of these sites is drawn for each shift.
export default rows('contracter_move_brick_stage_db', 'common', [
  site(1, [1, 1], [[red, 200]]),
  site(
    2,
    [1, 2],
    [
      [red, 130],
      [paving, 70],
    ],
  ),
  site(
    3,
    [1, 2, 3],
    [
      [red, 90],
      [paving, 70],
      [tile, 40],
    ],
  ),
]);
