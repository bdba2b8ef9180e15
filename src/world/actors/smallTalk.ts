import { rowsBy } from '@/cfg';
import { Condition } from '@/world/condition/Condition';
import type { Getter } from '@/world/condition/syntax';
import { randomOne } from '@/zvframework/tools/random';

const linesOf = rowsBy('role_conversation_db', ({ npcName }) => npcName);

/** Something that somebody says in passing, out of what fits the moment. */
export function smallTalk(npcName: string, getter?: Getter): string | undefined {
  const lines = linesOf(npcName);
  return randomOne(lines.filter(({ id, condition }) => Condition.holds(condition, `role_conversation_db ${id}`, getter)))?.content;
}
