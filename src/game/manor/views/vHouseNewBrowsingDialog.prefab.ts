/*
 * Puts the comfort pill on the shared home stage, in the upper right part.
 */
import { DESIGN } from '@/engine/engine';
import { area, group, pill } from '@/kit/words';
import { homeStage } from '@/world/home/homeStage';

export default area(DESIGN, [
  homeStage,
  group('nodeComfort', pill('labelComfort', 'home-armchair', { width: 130 }), { x: 340, y: 254, anchor: 'LRT' }),
]);
