import { Condition } from '@/world/condition/Condition';
import type { Getter } from '@/world/condition/syntax';
import { MapData } from '@/world/MapData';
import { game } from '@/zvframework/game';
import { slot } from '@/zvframework/slot';
import { Turns } from '@/zvframework/tools/random';

const lines = new Turns<string>();
/** What the player has heard today without having asked, and on the day before. */
const heard = slot.memory(() => ({ day: 0, words: new Set<string>(), before: new Set<string>() }));

const fitting = (npcName: string, getter?: Getter): string[] =>
  (MapData.npcConversionConfigs.get(npcName) ?? [])
    .filter(({ id, condition }) => Condition.holds(condition, `role_conversation_db ${id}`, getter))
    .map(({ content }) => content);

/** Something that somebody says in passing, out of what fits the moment: what has not been said lately comes first. */
export const smallTalk = (npcName: string, getter?: Getter): string | undefined => lines.draw(fitting(npcName, getter));

/** The same from somebody who has not been asked: nobody tells the player twice a day the same, nor what he heard yesterday while there is something else, and whoever has no more to say is silent. */
export function newTalk(npcName: string, getter?: Getter): string | undefined {
  const day = game.mgrGameTimer.getCurDayIndex();
  if (heard.day !== day) Object.assign(heard, { day, words: new Set(), before: heard.words });
  const left = fitting(npcName, getter).filter((one) => !heard.words.has(one));
  const fresh = left.filter((one) => !heard.before.has(one));
  const words = lines.draw(fresh.length > 0 ? fresh : left);
  if (words) heard.words.add(words);
  return words;
}
