/*
 * Collects his steps from the stray dog, stray cat, chase and pet stories into slot1 of
 * plot_main_task_db.
 */
import { chaseForHim } from '#content/goods/series/chase';
import { petsForHim } from '#content/goods/series/pets';
import { catForHim, dogForHim } from '#content/goods/series/strays';
import { rows } from '@/cfg';

export default rows('plot_main_task_db', 'slot1', [...dogForHim.plot, ...catForHim.plot, ...chaseForHim.plot, ...petsForHim.plot]);
