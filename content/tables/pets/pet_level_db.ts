/*
 * Registers a copy of the shared petLevels list as pet_level_db.
 */
import { petLevels } from '#content/goods/pets';
import { rows } from '@/cfg';

export default rows('pet_level_db', 'common', [...petLevels]);
