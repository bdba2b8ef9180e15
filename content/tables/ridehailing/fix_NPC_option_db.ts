/*
 * Publishes the places' options; didi_place_db draws on the same module.
 */
import { placeOptions } from '#content/goods/ridehailing/places';
import { rows } from '@/cfg';

export default rows('fix_NPC_option_db', 'common', placeOptions);
