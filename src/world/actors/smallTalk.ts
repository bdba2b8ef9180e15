import { Condition } from '@/world/condition/Condition';
import type { Getter } from '@/world/condition/syntax';
import { MapData } from '@/world/MapData';
import { Turns } from '@/zvframework/tools/random';

const lines = new Turns<string>();

/** Something that somebody says in passing, out of what fits the moment: what has not been said lately comes first. */
export function smallTalk(npcName: string, getter?: Getter): string | undefined {
  const known = MapData.npcConversionConfigs.get(npcName) ?? [];
  return lines.draw(
    known.filter(({ id, condition }) => Condition.holds(condition, `role_conversation_db ${id}`, getter)).map(({ content }) => content),
  );
}
