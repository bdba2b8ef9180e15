import { random } from '@/zvframework/tools/random';

/** What is sung: ids of notes, and how many right ones are enough. */
export interface StageData {
  notes: number[];
  sucNum: number;
}

/** Most steps go to a neighbour, some further: so it can be hummed. */
const STEPS = [1, 1, 1, -1, -1, -1, 2, -2, 0, 3, -3] as const;

/** A melody over so many birds. */
export function compose(birds: number, length: number, winShare: number): StageData {
  const notes = [random(1, birds)];
  while (notes.length < length) {
    const next = notes.at(-1)! + STEPS[random(0, STEPS.length - 1)]!;
    if (next >= 1 && next <= birds) notes.push(next);
  }
  return { notes, sucNum: Math.ceil(length * winShare) };
}
export const countRight = (notes: readonly number[], sung: readonly number[]): number => sung.filter((id, i) => id === notes[i]).length;
