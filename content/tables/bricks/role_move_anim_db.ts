import { rows } from '@/cfg';

// Figures on the brick site are larger than in town, so their legs move more slowly for the same speed.
export default rows('role_move_anim_db', 'common', [
  // The contractor's workers: the third takes small steps, the fourth long ones.
  { id: 'banyun_run', playRatioEverHundred: 0.45, worker1: 0.45, worker2: 0.5, worker3: 0.52, worker4: 0.4 },
  ...['cart', 'pannier'].flatMap((tool) => [
    { id: `banyun_${tool}_run`, playRatioEverHundred: 0.55 },
    { id: `banyun_${tool}_walk02`, playRatioEverHundred: 0.85 },
  ]),
  { id: 'banyun_walk02', playRatioEverHundred: 0.85, worker1: 0.85, worker2: 0.95, worker3: 1, worker4: 0.75 },
]);
