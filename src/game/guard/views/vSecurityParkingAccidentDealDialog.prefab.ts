import { figure } from '@/kit/figure';
import { spot } from '@/kit/words';
import { fightStage } from '@/world/stage/fightStage';

/** The scene of an accident, with two cars and two drivers. */
export default fightStage('game/parking/scene', [
  spot('nodeWreck', { x: 0, y: 0 }),
  figure('onlooker1', 0.56, { x: -410, y: -30, right: true }),
  figure('onlooker2', 0.58, { x: 410, y: -40 }),
]);
