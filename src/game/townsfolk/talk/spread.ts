import { overlaps, type Rect } from '@/engine/geometry';

/** Between two signs, one over the other. */
const GAP = 4;
/** Over so many others a sign rises at most: in a crowd some lie on each other all the same. */
const HIGHEST = 5;

/** How far each sign has to rise to lie on none of those before it, nor on what is `taken`. Rectangles by their lower left corner. */
export function spread(signs: readonly Rect[], taken: readonly Rect[] = []): number[] {
  const placed = [...taken];
  return signs.map((sign) => {
    const box = { ...sign };
    for (let tries = 0; tries < HIGHEST; tries++) {
      const under = placed.find((other) => overlaps(other, box));
      if (!under) break;
      box.y = under.y + under.height + GAP;
    }
    placed.push(box);
    return box.y - sign.y;
  });
}

/** Words hang lower only where nothing is free within reach above: under the speaker's head they seem to belong to nobody. */
const LOWER = 3;
const REACH = 250;
/** The farthest that small talk gives way to other words. Farther off its speaker is unclear, and it hides the signs of houses. */
const NEAR = 90;
export interface Words extends Rect {
  /** The words have to be read, and hang anywhere rather than nowhere. */
  bTold?: boolean;
}

/**
 * How far each of the words has to rise, or to sink, to lie on none of those before it, nor on what is `taken`; nothing for small talk
 * that has no room. Below the `ceiling` they always stay, and the `boards` of the shops they cover only where nothing else is free.
 */
export function findRoom(
  words: readonly Words[],
  taken: readonly Rect[],
  ceiling: readonly Rect[],
  boards: readonly Rect[] = [],
): (number | undefined)[] {
  const placed = [...taken];
  return words.map((said) => {
    const above = ceiling.filter(({ x, width }) => x < said.x + said.width && said.x < x + width);
    const highest = Math.min(...above.map(({ y }) => y)) - said.height - GAP;
    const effort = (y: number) => (y >= said.y ? y - said.y : LOWER * (said.y - y));
    const column = placed.filter(({ x, width }) => x < said.x + said.width && said.x < x + width);
    const isFree = (y: number) => y <= highest && !column.some((other) => overlaps(other, { ...said, y }));
    const leavesBoards = (y: number) => isFree(y) && !boards.some((board) => overlaps(board, { ...said, y }));
    const beside = [...column, ...boards].flatMap(({ y, height }) => [y + height + GAP, y - said.height - GAP]);
    const near = beside.filter((y) => effort(y) <= (said.bTold ? REACH : NEAR));
    const below = highest < said.y && effort(highest) <= REACH ? [highest] : [];
    const places = [said.y, ...below, ...near].sort((a, b) => effort(a) - effort(b));
    const y = places.find(leavesBoards) ?? places.find(isFree) ?? (said.bTold ? Math.min(said.y, highest) : undefined);
    if (y === undefined) return;
    placed.push({ ...said, y });
    return y - said.y;
  });
}
