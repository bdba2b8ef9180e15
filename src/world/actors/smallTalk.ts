import { Condition } from '@/world/condition/Condition';
import type { Getter } from '@/world/condition/syntax';
import { MapData } from '@/world/MapData';
import { game } from '@/zvframework/game';
import { slot } from '@/zvframework/slot';
import { Turns } from '@/zvframework/tools/random';

const lines = new Turns<string>();
/** Words that people have said to the player in passing, today and on the day before. */
const heard = slot.memory(() => ({ day: 0, words: new Set<string>(), before: new Set<string>() }));

const fitting = (npcName: string, getter?: Getter): string[] =>
  (MapData.npcConversionConfigs.get(npcName) ?? [])
    .filter(({ id, condition }) => Condition.holds(condition, `role_conversation_db ${id}`, getter))
    .map(({ content }) => content);

/** Returns a line that a person can say now. Lines that weren't said lately come first. */
export const smallTalk = (npcName: string, getter?: Getter): string | undefined => lines.draw(fitting(npcName, getter));

/**
 * Returns a line for a person who wasn't asked: none twice a day, and one of yesterday only if no other is left. Undefined: nothing more to say
 * today.
 */
export function newTalk(npcName: string, getter?: Getter): string | undefined {
  const day = game.mgrGameTimer.getCurDayIndex();
  if (heard.day !== day) Object.assign(heard, { day, words: new Set(), before: heard.words });
  const left = fitting(npcName, getter).filter((one) => !heard.words.has(one));
  const fresh = left.filter((one) => !heard.before.has(one));
  const words = lines.draw(fresh.length > 0 ? fresh : left);
  if (words) heard.words.add(words);
  return words;
}
