/*
 * Registers a copy of the shared pets list as pet_db.
 */
import { pets } from '#content/goods/pets';
import { rows } from '@/cfg';

export default rows('pet_db', 'common', [...pets]);
