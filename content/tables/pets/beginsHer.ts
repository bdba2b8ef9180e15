/*
 * Collects what opens the pet stories for her: the strays, the chase bound to 68, and the pets.
 */
import { chaseOpens } from '#content/goods/series/chase';
import { petsOpenForHer } from '#content/goods/series/pets';
import { straysForHer } from '#content/goods/series/strays';
import { rows } from '@/cfg';

export default rows('task_trigger_condition_db', 'slot2', [...straysForHer, chaseOpens(68), petsOpenForHer]);
