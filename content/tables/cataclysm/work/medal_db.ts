/*
 * Gives each medal its effect. The skipped fields, name, icon and description, go into the medal's
 * item row instead.
 */
import { medalId, medals } from '#content/goods/medals';
import { rows } from '@/cfg';

export default rows(
  'medal_db',
  'slot1',
  Object.entries(medals).flatMap(([method, list]) =>
    list.map(([, , , addType, addValue, effDesc], i) => ({
      id: medalId(Number(method), i + 1),
      methodId: Number(method),
      addType,
      addValue,
      effDesc,
    })),
  ),
);
