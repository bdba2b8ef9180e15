/*
 * Gives each nightmare a stage number from 1, its homework, and the ids of its material rows.
 */
import { homework, nightmares } from '#content/goods/nightmares';
import { rows } from '@/cfg';

export default rows(
  'nightmare_stage_db',
  'slot1',
  nightmares.map((list, stage) => ({ id: stage + 1, materialIds: list.map((_, slot) => 10 * (stage + 1) + slot + 1), task: homework[stage]! })),
);
