import { random } from '@/zvframework/tools/random';

/** A song: ids of its notes, and how many have to be right. */
export interface StageData {
  notes: number[];
  sucNum: number;
}

/** Differences between two notes. Most notes are followed by a neighbour, so that the song can be hummed. */
const STEPS = [1, 1, 1, -1, -1, -1, 2, -2, 0, 3, -3] as const;

/** Returns a song for this number of birds. */
export function compose(birds: number, length: number, winShare: number): StageData {
  const notes = [random(1, birds)];
  while (notes.length < length) {
    const next = notes.at(-1)! + STEPS[random(0, STEPS.length - 1)]!;
    if (next >= 1 && next <= birds) notes.push(next);
  }
  return { notes, sucNum: Math.ceil(length * winShare) };
}
export const countRight = (notes: readonly number[], sung: readonly number[]): number => sung.filter((id, i) => id === notes[i]).length;
