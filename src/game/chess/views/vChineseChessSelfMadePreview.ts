/*
 * Draws a board as red and black dots, without telling the kinds of pieces apart. `fillData`
 * converts a grid and passes it to `showBoard`, which can also be called directly with a `Board`.
 */
import { picture } from '@/kit/build';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { type Board, placeOf } from '../ChessCommon';
import { boardOf, type Grid } from '../grid';
import type prefab from './vChineseChessSelfMadePreview.prefab';

/** Design units between two lines. */
const STEP = 10;

/** A small picture of a board, for lists. */
export class vChineseChessSelfMadePreview extends view<typeof prefab>() {
  fillData(grid: Grid): void {
    this.showBoard(boardOf(grid));
  }
  @requireResourceLoaded
  showBoard(board: Board): void {
    // Dots of the previous board would otherwise stay when the view is filled again.
    this.nodePieces.removeAllChildren();
    for (const [square, piece] of board.entries()) {
      if (!piece) continue;
      const { column, row } = placeOf(square);
      const dot = this.nodePieces.addChild(picture(`game/chessClub/${piece > 0 ? 'dotRed' : 'dotBlack'}`));
      // The origin lies on column 4, halfway between rows 4 and 5. Column 0, row 0 lands at (-40,
      // 45), and column 8, row 9 at (40, -45).
      dot.setPosition((column - 4) * STEP, (4.5 - row) * STEP);
    }
  }
}
