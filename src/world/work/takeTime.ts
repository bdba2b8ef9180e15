import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';

/** What somebody is about to begin. */
export interface Deed {
  /** Until he has his hands free again; without end for what goes on into the night. */
  minutes: number;
  /** 元 that he pays for it and does not get back. */
  price?: number;
  /** It is a meal: his own, or that of the two who are out for it. */
  meal?: 'alone' | 'together' | undefined;
  /** What he loses of his work over it, where that is not all that he has in hand. */
  missed?: string;
}
/** What he would lose over it, and how he saves it. */
export interface Loss {
  /** The question, when nothing else is lost. */
  title: string;
  says: string;
  /** The same in a few words, beside others. */
  line: string;
  /** The inviting answer. Without `go` he stays where he is. */
  keep: readonly [label: string, go?: () => void];
  lose: string;
}
/** All that can be lost over something else. What is worst to lose stands first: it is what the question leads to. Features bring theirs. */
export const losses: Record<'work' | 'bed' | 'friend', (deed: Deed) => Loss | undefined> = {
  work: ({ minutes, missed = trips.busy?.tellMissed?.(minutes) }) =>
    missed ? { title: '手里还有活', says: missed, line: missed, keep: ['先干活'], lose: '不管了' } : undefined,
  bed: () => undefined,
  friend: () => undefined,
};

/**
 * Begins something that takes so many minutes. Whoever would lose something over it is asked before, once for all of it: a meal in hand that gets cold, the
 * dinner of the friend beside him, tonight's bed.
 * @piece work
 */
export function takeTime(minutes: number, begin: () => void, more: Omit<Deed, 'minutes'> = {}): void {
  const lost = Object.values(losses).flatMap((tell) => tell({ minutes, ...more }) ?? []);
  const [first] = lost;
  if (!first) {
    begin();
    return;
  }
  const [keep, go] = first.keep;
  const all = { title: '先想想', says: lost.map(({ line }) => line).join('\n'), lose: '不管了' };
  const { title, says, lose } = lost.length > 1 ? all : first;
  game.mgrTip.alertLoss(title, says, keep, lose, begin, go);
}
