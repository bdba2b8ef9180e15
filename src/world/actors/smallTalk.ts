import { Condition } from '@/world/condition/Condition';
import type { Getter } from '@/world/condition/syntax';
import { MapData } from '@/world/MapData';
import { randomOne } from '@/zvframework/tools/random';

/** Something that somebody says in passing, out of what fits the moment. */
export function smallTalk(npcName: string, getter?: Getter): string | undefined {
  const lines = MapData.npcConversionConfigs.get(npcName) ?? [];
  return randomOne(lines.filter(({ id, condition }) => Condition.holds(condition, `role_conversation_db ${id}`, getter)))?.content;
}
