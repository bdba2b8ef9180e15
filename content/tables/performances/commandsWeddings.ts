/*
 * Turns the wedding scenes into single behaviors for `slot1`.
 */
import { behaviors } from '#content/goods/scenes/stage';
import { weddings } from '#content/goods/scenes/weddings';
import { rows } from '@/cfg';

export default rows('perform_behavior_db', 'slot1', behaviors(weddings));
