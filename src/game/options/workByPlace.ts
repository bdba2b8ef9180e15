import { cfg } from '@/cfg';
import type { OptionRow } from './rows';

/** Something done for pay. */
export type Work = OptionRow & { work: NonNullable<OptionRow['work']> };
const isWork = (row: OptionRow | undefined): row is Work => row?.work !== undefined;

/** What people and houses offer for pay, by their names on the map. */
export function workByPlace(): ReadonlyMap<string, readonly Work[]> {
  const places = new Map<string, Set<Work>>();
  for (const { npcId, option } of Object.values(cfg.get_fix_NPC_option_condition_db_map())) {
    const tag = cfg.get_fix_NPC_feedback_db(npcId)?.npcTag;
    const work = option.map((id) => cfg.get_fix_NPC_option_db(id)).filter(isWork);
    if (tag && work.length) places.set(tag, new Set([...(places.get(tag) ?? []), ...work]));
  }
  return new Map([...places].map(([tag, work]) => [tag, [...work]]));
}
