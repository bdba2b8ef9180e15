/*
 * Collects what opens the pet stories for him: the strays, the chase bound to 79, and the pets.
 */
import { chaseOpens } from '#content/goods/series/chase';
import { petsOpenForHim } from '#content/goods/series/pets';
import { straysForHim } from '#content/goods/series/strays';
import { rows } from '@/cfg';

export default rows('task_trigger_condition_db', 'slot1', [...straysForHim, chaseOpens(79), petsOpenForHim]);
