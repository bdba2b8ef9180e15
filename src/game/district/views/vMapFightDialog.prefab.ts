/*
 * Adds two onlookers on each side of the street; the dialog finds them by number, as onlooker1 to
 * onlooker4.
 */
import { figure } from '@/kit/figure';
import { fightStage } from '@/world/stage/fightStage';

export default fightStage('game/scuffle/street', [
  figure('onlooker1', 0.5, { x: -440, y: -40, right: true }),
  figure('onlooker2', 0.56, { x: -356, y: -86, right: true }),
  figure('onlooker3', 0.52, { x: 452, y: -50 }),
  figure('onlooker4', 0.58, { x: 360, y: -94 }),
]);
