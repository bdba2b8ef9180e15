import type { OptionRow } from '@/game/options/rows';

/** What is answered to the one question, by whom it was asked by. */
type ByHeroine = Readonly<Record<4 | 11 | 18, number>>;
const ids = (first: number): ByHeroine => ({ 4: first + 4, 11: first + 11, 18: first + 18 });

export const YES = ids(514_002_000);
/** The answers for no, or not yet. She doesn't ask a second time: the player can bring it up again himself. */
export const NOT_NOW = ids(514_002_100);
/** The stories in which he does. */
export const CHANGED_MIND = ids(314_009_000);

const all = [4, 11, 18] as const;
export const answers: readonly OptionRow[] = all.flatMap((npc) => [
  { id: YES[npc], name: '我也是', effects: [{ do: 'act', verb: 'love.answer', npc, yes: true }] },
  { id: NOT_NOW[npc], name: '做朋友', effects: [{ do: 'act', verb: 'love.answer', npc, yes: false }] },
]);
