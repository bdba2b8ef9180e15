import { cfg } from '@/cfg';
import { Condition } from '@/world/condition/Condition';
import type { Getter } from '@/world/condition/syntax';
import { randomOne } from '@/zvframework/tools/random';

/** One of the small things that somebody says in passing, among those that fit the moment. */
export function smallTalk(npcName: string, getter?: Getter): string | undefined {
  const fitting: string[] = [];
  cfg.forDb_role_conversation_db((id, row) => {
    if (row.npcName === npcName && Condition.holds(row.condition, `role_conversation_db ${id}`, getter)) fitting.push(row.content);
  });
  return randomOne(fitting);
}
