/*
 * Turns the wedding scenes into scripts for `slot1`.
 */
import { scripts } from '#content/goods/scenes/stage';
import { weddings } from '#content/goods/scenes/weddings';
import { rows } from '@/cfg';

export default rows('perform_script_db', 'slot1', scripts(weddings));
