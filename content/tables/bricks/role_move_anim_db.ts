import { rows } from '@/cfg';

// On the brick site people stand nearer to the eye than in town, and their legs go slower for the same way.
export default rows('role_move_anim_db', 'common', [
  { id: 'banyun_run', playRatioEverHundred: 0.45 },
  { id: 'banyun_walk02', playRatioEverHundred: 0.85 },
]);
