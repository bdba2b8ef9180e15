import { standing } from '@/kit/people';
import type { Pieces } from '@/kit/piece';
import { area, column, image, picture, spot, text } from '@/kit/words';

/** An opponent behind a table with a small board, and the buttons `deeds` below. */
export const opponentTable = <const P extends Pieces>(deeds: P) =>
  area({ width: 200, height: 460 }, [
    standing('opponent', { who: 'ChessOldMan', says: '' }, { x: 0, y: 72, width: 168, widest: 150 }),
    image('spriteThing', 40, { x: 74, y: 4 }),
    picture('game/chessClub/table', { x: 0, y: -123 }),
    spot('nodePreviewRoot', { x: -43, y: -77 }),
    column(
      [
        text('labelName', 'title', { width: 80, overflow: 'shrink', textAlign: 'left' }),
        text('labelMapName', 'note', { width: 66, height: 44, textAlign: 'left' }),
      ],
      { x: 49, y: -62, gap: 2, items: 'start' },
    ),
    area({ x: 0, y: -176 }, deeds),
  ]);
