import type { OptionRow } from '@/game/options/rows';

/** Ids by the heroine who has asked whether the two belong together. */
type ByHeroine = Readonly<Record<4 | 11 | 18, number>>;
const ids = (first: number): ByHeroine => ({ 4: first + 4, 11: first + 11, 18: first + 18 });

export const YES = ids(514_002_000);
/** Answers for no, or not yet. The heroine doesn't ask again, but the player can bring it up later. */
export const NOT_NOW = ids(514_002_100);
/** Stories in which the player brings it up later. */
export const CHANGED_MIND = ids(314_009_000);

const all = [4, 11, 18] as const;
export const answers: readonly OptionRow[] = all.flatMap((npc) => [
  { id: YES[npc], name: '我也是', effects: [{ do: 'act', verb: 'love.answer', npc, yes: true }] },
  { id: NOT_NOW[npc], name: '做朋友', effects: [{ do: 'act', verb: 'love.answer', npc, yes: false }] },
]);
