/*
 * Turns the sister's scenes into single behaviors for `slot2`.
 */
import { sisterScenes } from '#content/goods/scenes/sister';
import { behaviors } from '#content/goods/scenes/stage';
import { rows } from '@/cfg';

export default rows('perform_behavior_db', 'slot2', behaviors(sisterScenes));
