import { rows } from '@/cfg';

/** Kinds of bricks. */
const [red, paving, tile] = [1, 2, 3];

// The three phases are the walls, the yard and the bathrooms. Each takes two good days of work.
export default rows('contracter_long_term_move_brick_stage_db', 'common', [
  {
    id: 1,
    productionLines: [
      [1, 1],
      [1, 2],
      [1, 2, 3],
    ],
    basketGroups: [21, 22, 23],
    basketAmount: 4,
    targets1: [[red, 420]],
    targets2: [
      [red, 260],
      [paving, 150],
    ],
    targets3: [
      [red, 170],
      [paving, 130],
      [tile, 80],
    ],
  },
]);
