/*
 * Collects her steps from the stray dog, stray cat, chase and pet stories into slot2 of
 * plot_main_task_db.
 */
import { chaseForHer } from '#content/goods/series/chase';
import { petsForHer } from '#content/goods/series/pets';
import { catForHer, dogForHer } from '#content/goods/series/strays';
import { rows } from '@/cfg';

export default rows('plot_main_task_db', 'slot2', [...dogForHer.plot, ...catForHer.plot, ...chaseForHer.plot, ...petsForHer.plot]);
