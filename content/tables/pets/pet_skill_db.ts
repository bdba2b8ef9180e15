/*
 * Registers a copy of the shared petSkills list as pet_skill_db.
 */
import { petSkills } from '#content/goods/pets';
import { rows } from '@/cfg';

export default rows('pet_skill_db', 'common', [...petSkills]);
