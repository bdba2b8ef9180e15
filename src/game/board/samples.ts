/*
 * Sets up scenes of the board and a filled list cell as samples, by opening the real dialog in the
 * town and choosing a note.
 */
import { cfg } from '@/cfg';
import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';

/** Opens the board at a note: 1 to 4, or 5 for the contest. */
const opened = (note: number) => async () => {
  await prepareScene('town');
  // Selecting has to wait for loading, since it touches the nodes of the dialog. `opened(4)` calls
  // `selectLevel2Menu(3)` and `opened(5)` calls `selectLevel1Menu(1)`; neither goes through a
  // touch handler, so note 4 hands out no present.
  const board = game.mgrDirector.openDialog('vBulletinBoard');
  board.waitLoadingFinished(() => {
    const select: unknown = Reflect.get(board, note > 4 ? 'selectLevel1Menu' : 'selectLevel2Menu');
    Reflect.apply(select as () => void, board, [note > 4 ? 1 : note - 1]);
  });
};

export default {
  scenes: {
    unreadBoard: async () => {
      await prepareScene('town');
      const { x, y } = game.mgrGame.getPathPointData('Bulletinboard')!;
      game.mgrGame.setRolePos({ x, y: y - 60 });
    },
    boardHeroes: opened(2),
    boardDistrict: opened(3),
    boardWedding: opened(4),
    boardContest: opened(5),
  },
  cells: {
    vBulletinBoardPlayerAdviceItem: () => [Number(Object.keys(cfg.get_player_advice_db_map())[0]), 0],
  },
} satisfies Samples;
