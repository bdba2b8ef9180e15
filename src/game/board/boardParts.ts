import type { Pieces } from '@/kit/piece';
import { color } from '@/kit/style';
import { area, bubble, closeButton, column, group, picture, say, text, touchable } from '@/kit/words';

const inkOn = { color: color.ink } as const;

const plate = { width: 130, height: 46, x: 0, y: 0, padding: 6, justify: 'center' } as const;

/** A tab above the board. */
const topMenu = <const N extends string, const A extends string>(field: N, active: A, says: string, x: number) =>
  touchable(
    field,
    area({ width: 130, height: 46 }, [
      bubble('tab', [say(says, 'heading', { ...inkOn, size: 20 })], plate),
      group(active, bubble('tabOn', [say(says, 'heading', { size: 20 })], plate), { hidden: true }),
    ]),
    { x, y: 226 },
  );

/** A note on the left, which opens its page. A pin marks the note whose page is open. */
const leftMenu = <const N extends string, const L extends string, const A extends string>(field: N, label: L, active: A, index: number) =>
  touchable(
    field,
    area({ width: 150, height: 72 }, [
      picture(`game/board/note${index}`, { x: 0, y: 0 }),
      text(label, 'title', { ...inkOn, x: -2, y: -2 }),
      group(active, picture('game/board/pin'), { x: -58, y: 20, hidden: true }),
    ]),
    { x: -372, y: 150 - (index - 1) * 80 },
  );

/** The page of a note: a sheet with a headline, hidden until the player chooses the note. */
export const page = <const N extends string, const P extends Pieces>(field: N, headline: string, children: P) =>
  group(
    field,
    area({ width: 640, height: 386 }, [
      picture('game/board/sheet', { x: 0, y: 0 }),
      say(headline, 'heading', { ...inkOn, size: 28, x: -4, y: 132 }),
      column(children, { x: -4, y: -24, width: 580, height: 280, gap: 12, justify: 'center' }),
    ]),
    { x: 76, y: -24, hidden: true },
  );

/** Body text of a page. */
export const lines = (words: string, width = 540) => say(words, 'body', { ...inkOn, width });

/** The board with its tabs, notes and close button, and with the given pages. */
export const bulletinBoard = <const P extends Pieces>(pages: P) =>
  area({ width: 960, height: 520 }, [
    picture('game/board/board', { x: 0, y: 0 }),
    topMenu('buttonTopMenu1', 'nodeTopActive1', '镇上公告', -72),
    topMenu('buttonTopMenu2', 'nodeTopActive2', '赚钱大赛', 72),
    leftMenu('buttonLeftMenu1', 'labelLeftMenu1', 'nodeLeftActive1', 1),
    leftMenu('buttonLeftMenu2', 'labelLeftMenu2', 'nodeLeftActive2', 2),
    leftMenu('buttonLeftMenu3', 'labelLeftMenu3', 'nodeLeftActive3', 3),
    leftMenu('buttonLeftMenu4', 'labelLeftMenu4', 'nodeLeftActive4', 4),
    area({ x: 0, y: 0 }, pages),
    closeButton('buttonClose', { x: 462, y: 222 }),
  ]);
