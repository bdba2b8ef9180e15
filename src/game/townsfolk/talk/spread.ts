import { overlaps, type Rect } from '@/engine/geometry';

/** Gap between two signs, one over the other. */
const GAP = 4;
/** Number of signs over which another one rises at most. In a larger crowd some overlap. */
const HIGHEST = 5;

/**
 * Returns how far each sign has to rise so that it covers neither the signs before it nor anything in `taken`. Rectangles begin at their lower left
 * corner.
 */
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

/**
 * `LOWER`: a step down counts as this many steps up, because words under the speaker's head seem to belong to nobody. `REACH`: how far words of a
 * story move at most.
 */
const LOWER = 3;
const REACH = 250;
/** How far small talk moves at most. Farther away its speaker would be unclear, and it would hide the signs of houses. */
const NEAR = 90;
export interface Words extends Rect {
  /** Whether the words have to be read. They are shown even if there is no room. */
  bTold?: boolean;
}

/**
 * Returns how far each of the words has to rise, or to sink if negative, so that it covers neither those before it nor anything in `taken`; undefined
 * for small talk without room. Words stay below the `ceiling`, and cover `boards`, the signs of shops, only if nothing else is free.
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
