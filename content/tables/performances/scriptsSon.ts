/*
 * Turns the son's scenes into scripts for `slot1`, without added conditions.
 */
import { sonScenes } from '#content/goods/scenes/son';
import { scripts } from '#content/goods/scenes/stage';
import { rows } from '@/cfg';

export default rows('perform_script_db', 'slot1', scripts(sonScenes));
