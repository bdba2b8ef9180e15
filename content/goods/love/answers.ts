import type { OptionRow } from '@/game/options/rows';

/** Ids by heroine, for her question whether she and the player are a couple. */
type ByHeroine = Readonly<Record<4 | 11 | 18, number>>;
const ids = (first: number): ByHeroine => ({ 4: first + 4, 11: first + 11, 18: first + 18 });

export const YES = ids(514_002_000);
/** Answer "let's be friends". The heroine doesn't ask again, but the player can return to the question later. */
export const NOT_NOW = ids(514_002_100);
/** Stories in which the player returns to the question after such an answer. */
export const CHANGED_MIND = ids(314_009_000);

const all = [4, 11, 18] as const;
export const answers: readonly OptionRow[] = all.flatMap((npc) => [
  { id: YES[npc], name: '我也是', effects: [{ do: 'act', verb: 'love.answer', npc, yes: true }] },
  { id: NOT_NOW[npc], name: '做朋友', effects: [{ do: 'act', verb: 'love.answer', npc, yes: false }] },
]);
