/*
 * Joins the base tasks of the stray dogs and cats, the chase and the pets, each in a version for
 * him and one for her.
 */
import { chaseForHer, chaseForHim } from '#content/goods/series/chase';
import { petsForHer, petsForHim } from '#content/goods/series/pets';
import { catForHer, catForHim, dogForHer, dogForHim } from '#content/goods/series/strays';
import { rows } from '@/cfg';

export default rows(
  'base_task_db',
  'common',
  [dogForHim, dogForHer, catForHim, catForHer, chaseForHim, chaseForHer, petsForHim, petsForHer].flatMap(({ base }) => base),
);
