import { standing } from './people';
import type { Pieces } from './piece';
import { sign } from './screens';
import { color } from './style';
import { area, card, column, group, image, say, text } from './words';

const banner = <const N extends string>(field: N, words: string, ink: number) =>
  group(field, card([say(words, 'heading', { color: ink, size: 40 })], { padding: { left: 46, right: 46, top: 20, bottom: 24 } }), {
    x: 0,
    y: -196,
    hidden: true,
  });

/** The plate with a player's name and side. */
const plate = <const M extends string, const N extends string, const S extends string>(mark: M, name: N, side: S) =>
  card([image(mark, 24), text(name, 'title'), text(side, 'note')], { row: true, gap: 8, padding: { left: 10, right: 14, top: 4, bottom: 7 } });

const GROUND = { width: 1440, height: 576 } as const;
/** Distance of the two players from the middle of the screen. */
const ASIDE = 390;
/** Height of a portrait, as a multiple of its width. */
const TALL = 1.15;

/** Places at the sides: the opponent in the lower corner, the player above their buttons. */
const onBothSides = {
  opponent: { x: -ASIDE, y: -114, width: 216, widest: 190, anchor: 'LL' },
  opponentPlate: { x: -ASIDE, y: -256, anchor: 'LL' },
  self: { x: ASIDE, y: 52, width: 186, widest: 190, anchor: 'LR' },
  selfPlate: { x: ASIDE, y: -64, anchor: 'LR' },
} as const;
/** Places of the players behind the far edge of a table, with their names on the table. On wide screens they don't move outwards. */
const behindTable = (edge: number) => ({
  opponent: { x: -ASIDE / 2, y: edge + (190 * TALL) / 2, width: 190, widest: 240, beside: true },
  opponentPlate: { x: -ASIDE / 2, y: edge - 6 },
  self: { x: ASIDE, y: edge + (148 * TALL) / 2, width: 148, widest: 190 },
  selfPlate: { x: ASIDE, y: edge - 6 },
});

interface BoardLook {
  title: string;
  ground: string;
  /**
   * Height of the far edge of a table in the background, from the middle of the screen. The two players then sit behind the table, and otherwise at
   * the sides of the screen.
   */
  table?: number;
}

/**
 * The screen of a game for two: the board, both players, what a win brings, and the player's buttons.
 * The opponent is on the left, the player on the right. With `table: 38` they sit behind a table whose far edge is 38 above the middle of the screen.
 * Its view is a `boardGame`.
 * @piece screens
 */
export const boardScreen = <const B extends Pieces, const D extends Pieces>(look: BoardLook, board: B, deeds: D) => {
  const seats = look.table === undefined ? onBothSides : behindTable(look.table);
  return area({ width: 1024, height: 576 }, [
    image('spriteGround', GROUND, { path: look.ground, x: 0, y: 0 }),
    standing('opponent', { who: '', says: '' }, seats.opponent),
    group('nodeOpponent', plate('spriteSide1', 'labelNamePlayer1', 'labelSide1'), seats.opponentPlate),
    standing('self', { who: 'role', says: '' }, seats.self),
    group('nodeSelf', plate('spriteSide2', 'labelNamePlayer2', 'labelSide2'), seats.selfPlate),
    sign(look.title, { x: -ASIDE, y: 250, anchor: 'LL' }),
    group(
      'nodeReward',
      card([say('赢一盘', 'label'), image('spriteReward', 22), text('labelRewardAmount', 'number')], {
        row: true,
        gap: 7,
        padding: { left: 16, right: 16, top: 7, bottom: 10 },
      }),
      { x: ASIDE, y: 250, anchor: 'LR' },
    ),
    group('nodeBoard', area({}, board), { x: 0, y: 0 }),
    group('nodeUi', column(deeds, { gap: 10 }), { x: ASIDE, y: -180, anchor: 'LR' }),
    banner('nodeWin', '赢了！', color.leafDark),
    banner('nodeLose', '输了', color.tomatoDark),
  ]);
};
