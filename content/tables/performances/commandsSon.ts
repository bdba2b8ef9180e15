/*
 * Turns the son's scenes into single behaviors for `slot1`.
 */
import { sonScenes } from '#content/goods/scenes/son';
import { behaviors } from '#content/goods/scenes/stage';
import { rows } from '@/cfg';

export default rows('perform_behavior_db', 'slot1', behaviors(sonScenes));
