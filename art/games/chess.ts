import { dark, light, line, oval, rect, text } from '../gen/svg';
import { C } from '../gen/tokens';
import type { Drawing } from '../picture';

/** Between two lines, and from the outer ones to the edge. */
const STEP = 54;
const EDGE = 27;
const ink = '#7a4f34';
const at = (line: number): number => EDGE + line * STEP;

/** The cross under a general's chair: advisors walk on it. */
const palace = (top: number): string => line(`M${at(3)} ${at(top)}L${at(5)} ${at(top + 2)}M${at(5)} ${at(top)}L${at(3)} ${at(top + 2)}`, ink, 1.6);
/** Small corners where cannons and pawns stand at first. */
const corners = (column: number, row: number): string => {
  const [x, y] = [at(column), at(row)];
  const one = (dx: number, dy: number) => `M${x + 4 * dx} ${y + 13 * dy}V${y + 4 * dy}H${x + 13 * dx}`;
  const sides = [-1, 1].filter((dx) => (column > 0 || dx > 0) && (column < 8 || dx < 0));
  return line(sides.flatMap((dx) => [one(dx, -1), one(dx, 1)]).join(''), ink, 1.4);
};

function board(): Drawing {
  const [width, height] = [8 * STEP + 2 * EDGE, 9 * STEP + 2 * EDGE];
  const wood = '#f0cf97';
  let s =
    rect(0, 0, width, height, dark('#a9714a', 0.25), 14) +
    rect(0, 0, width, height - 5, '#b98354', 14) +
    rect(7, 7, width - 14, height - 19, wood, 8);
  for (let y = 22; y < height - 20; y += 17)
    s += line(`M12 ${y}C${width / 3} ${y - 5} ${width / 2} ${y + 6} ${width - 12} ${y - 1}`, dark(wood, 0.1), 1.2);
  for (let row = 0; row < 10; row++) s += line(`M${at(0)} ${at(row)}H${at(8)}`, ink, 1.6);
  for (let column = 0; column < 9; column++) {
    const whole = column === 0 || column === 8;
    s += line(whole ? `M${at(column)} ${at(0)}V${at(9)}` : `M${at(column)} ${at(0)}V${at(4)}M${at(column)} ${at(5)}V${at(9)}`, ink, 1.6);
  }
  s += palace(0) + palace(7);
  for (const row of [2, 7]) for (const column of [1, 7]) s += corners(column, row);
  for (const row of [3, 6]) for (const column of [0, 2, 4, 6, 8]) s += corners(column, row);
  s += text(at(1.5), at(4.5) + 11, '楚 河', 30, ink, 'opacity=".75"') + text(at(6.5), at(4.5) + 11, '汉 界', 30, ink, 'opacity=".75"');
  return { width, height, svg: s };
}

/** A disc of light wood with its word in the colour of its side. */
const piece = (word: string, color: string): Drawing => ({
  width: 50,
  height: 54,
  svg:
    oval(26, 31, 23, 22, C.shade, 'opacity=".28"') +
    oval(25, 28, 23.5, 23.5, dark('#d9a86c', 0.25)) +
    oval(25, 25, 23.5, 23.5, '#f7e3bd') +
    oval(25, 24, 20, 20, light('#f7e3bd', 0.5)) +
    oval(25, 24.5, 18.5, 18.5, 'none', `stroke="${color}" stroke-width="2"`) +
    text(25, 34, word, 27, color),
});
const red = '#c8392b';
const black = '#33304a';

/** Chinese chess, as `game/chess/<name>`. */
export default {
  board: board(),
  r_c: piece('车', red),
  r_m: piece('马', red),
  r_x: piece('相', red),
  r_s: piece('仕', red),
  r_j: piece('将', red),
  r_p: piece('炮', red),
  r_z: piece('兵', red),
  b_c: piece('车', black),
  b_m: piece('马', black),
  b_x: piece('象', black),
  b_s: piece('士', black),
  b_j: piece('帅', black),
  b_p: piece('炮', black),
  b_z: piece('卒', black),
  chosen: { width: 60, height: 60, svg: oval(30, 30, 27, 27, 'none', `stroke="${C.sun}" stroke-width="5"`) },
  target: { width: 22, height: 22, svg: oval(11, 11, 9, 9, C.leaf, 'opacity=".85"') + oval(11, 11, 4, 4, '#ffffff', 'opacity=".8"') },
  came: { width: 54, height: 54, svg: oval(27, 27, 23, 23, 'none', `stroke="${C.plate}" stroke-width="3" stroke-dasharray="7 7" opacity=".8"`) },
} satisfies Record<string, Drawing>;
