/*
 * Turns each board in `boards` into a small picture under the board's own name, working through
 * the rows sign by sign. A space stays empty, `#` becomes a stone, and other signs become a field
 * in the colour of a camp.
 */
import { boards } from '#content/goods/sandtable/boards';
import { dark, oval, path, rect } from '../gen/svg';
import { type Drawing, drawn } from '../picture';
import { CAMP } from './sandtable';

const CELL = 12;

/** Draws a small picture of a whole board: its castles, and the owner of each field. */
const preview = ({ rows, points }: (typeof boards)[string]): Drawing => {
  const width = rows[0]!.length * CELL + 8;
  const cell = (sign: string, x: number, y: number): string => {
    const [left, top] = [4 + x * CELL, 4 + y * CELL];
    if (sign === ' ') return '';
    if (sign === '#') return oval(left + 6, top + 6, 5, 4, '#8f7f72');
    // The upper-case lookup gives a small letter the camp of its capital's point. A sign without
    // such a point, like `.`, falls back to camp 0.
    const color = CAMP[points[sign.toUpperCase()]?.camp ?? 0]!;
    // Only a sign that is itself a key of `points` gets a castle and full colour, so `a` beside a
    // point `A` stays pale.
    const bPoint = points[sign] !== undefined;
    const ground = rect(left + 0.75, top + 0.75, CELL - 1.5, CELL - 1.5, sign === '.' ? '#f3dda8' : color, 3, bPoint ? '' : 'opacity=".45"');
    return (
      ground +
      (bPoint
        ? path(`M${left + 1} ${top + 11}V${top}H${left + 3.5}V${top + 3}H${left + 8.5}V${top}H${left + 11}V${top + 11}Z`, dark(color, 0.3))
        : '')
    );
  };
  return drawn(
    width,
    9 * CELL + 8,
    rect(0, 0, width, 9 * CELL + 8, '#b07a4c', 8) +
      rect(3, 3, width - 6, 9 * CELL + 2, '#e4c384', 5) +
      rows.map((row, y) => [...row].map((sign, x) => cell(sign, x, y)).join('')).join(''),
  );
};

/** Previews of all boards, as `game/sandboards/<board>`. */
export default Object.fromEntries(Object.entries(boards).map(([name, board]) => [name, preview(board)])) satisfies Record<string, Drawing>;
