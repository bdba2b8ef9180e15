import type { Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import type { ViewName } from '@/zvframework/view/view';
import type { Camp, GoBangPlay } from './GoBangPlay';

/** Rows and columns of the stones: black has four in a row, from the lower left to the upper right. */
const blacks = ['9,5', '8,6', '7,7', '6,8', '8,8', '6,7', '7,5', '10,6', '8,9', '10,7', '6,4', '9,10'];
const whites = ['10,4', '7,6', '7,8', '8,7', '6,6', '7,9', '8,5', '9,8', '5,5', '10,9', '7,10', '11,6'];

/** Shows a game that is well under way. `last`: the place of a stone with which black has just won. */
async function playOn(name: ViewName, last?: string): Promise<void> {
  const view = game.mgrDirector.openDialog(name, { depth: 4 });
  await new Promise<void>((loaded) => void view!.waitLoadingFinished(loaded));
  const board = Reflect.get(view!, 'board') as GoBangPlay;
  const call = (method: string, place: string, camp: Camp) =>
    Reflect.apply(Reflect.get(board, method) as () => void, board, [...place.split(',').map(Number), camp] as never);
  for (const place of whites) call('placePiece', place, -1);
  for (const place of blacks) call('placePiece', place, 1);
  if (!last) return;
  call('placePiece', last, 1);
  call('checkFinised', last, 1);
}

export default {
  views: {
    vChessDialog: () => ({ depth: 4 }),
    vChessWinDialog: () => ({ bChessParkFight: true, championFlag: true }),
  },
  scenes: {
    gobang: () => playOn('vChessDialog'),
    gobangFive: () => playOn('vChessFightDialog', '5,9'),
  },
} satisfies Samples;
