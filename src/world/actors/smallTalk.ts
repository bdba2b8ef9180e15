import { platform } from '@/engine/platform/platform';
import { Condition } from '@/world/condition/Condition';
import type { Getter } from '@/world/condition/syntax';
import { MapData } from '@/world/MapData';
import { slot } from '@/zvframework/slot';
import { randomOne } from '@/zvframework/tools/random';

/** Seconds in which the street does not hear the same line again: a few hours of its own. */
const LATELY = 180;
const heard = slot.memory(() => ({ at: new Map<string, number>() }));

/**
 * One of these lines that has not been said lately. Whoever has said all he knows is silent for a while.
 * @piece street
 */
export function unheard(lines: readonly string[] = []): string | undefined {
  const now = platform.ticks() / 1000;
  const line = randomOne(lines.filter((one) => now - (heard.at.get(one) ?? -LATELY) >= LATELY));
  if (line) heard.at.set(line, now);
  return line;
}

/** What fits the moment, of what somebody says in passing. */
function linesOf(npcName: string, getter?: Getter): string[] {
  const lines = MapData.npcConversionConfigs.get(npcName) ?? [];
  return lines.filter(({ id, condition }) => Condition.holds(condition, `role_conversation_db ${id}`, getter)).map(({ content }) => content);
}
/** Something that somebody says by himself. */
export const smallTalk = (npcName: string, getter?: Getter): string | undefined => unheard(linesOf(npcName, getter));
/** Something that he says to whoever speaks to him: he does not stay silent, even if he repeats himself. */
export function smallAnswer(npcName: string): string | undefined {
  const lines = linesOf(npcName);
  return unheard(lines) ?? randomOne(lines);
}
