/*
 * Flattens the nightmares into one row for each material, under the ids that nightmare_stage_db
 * computes with the same formula.
 */
import { nightmares } from '#content/goods/nightmares';
import { rows } from '@/cfg';
import type { NightmareTaskMaterialRow } from '@/game/cataclysm/rows';

export default rows(
  'nightmare_task_material_db',
  'slot1',
  nightmares.flatMap((list, stage) =>
    list.map(([itemId, amount, npcWord], slot): NightmareTaskMaterialRow => {
      // The third material of the second stage gets 23. An eleventh in the first stage would get
      // 21, which the second stage already uses.
      const id = 10 * (stage + 1) + slot + 1;
      return { id, material: [itemId, amount], rewardDropId: 716_101_100 + id, npcWord };
    }),
  ),
);
