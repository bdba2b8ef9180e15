import { rows } from '@/cfg';

// On the brick site people stand nearer to the eye than in town, and their legs go slower for the same way.
export default rows('role_move_anim_db', 'common', [
  // The contractor's men: the third one takes small steps, the fourth long ones.
  { id: 'banyun_run', playRatioEverHundred: 0.45, worker1: 0.45, worker2: 0.5, worker3: 0.52, worker4: 0.4 },
  ...['cart', 'pannier'].flatMap((tool) => [
    { id: `banyun_${tool}_run`, playRatioEverHundred: 0.55 },
    { id: `banyun_${tool}_walk02`, playRatioEverHundred: 0.85 },
  ]),
  { id: 'banyun_walk02', playRatioEverHundred: 0.85, worker1: 0.85, worker2: 0.95, worker3: 1, worker4: 0.75 },
]);
