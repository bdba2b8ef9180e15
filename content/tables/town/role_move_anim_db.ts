import { rows } from '@/cfg';

// The feet of a figure stay on the ground when its legs go as quickly as it does.
export default rows('role_move_anim_db', 'common', [
  { id: 'walk', playRatioEverHundred: 0.75 },
  { id: 'carry', playRatioEverHundred: 0.8 },
  { id: 'run', playRatioEverHundred: 0.45 },
  { id: 'ride', playRatioEverHundred: 0.4 },
]);
