import { prepareScene, type Samples } from '@/play/samples';
import { moveDate } from '@/zvframework/feasts';
import { game } from '@/zvframework/game';

/** In the middle of the fourth turn. */
const NOVEMBER = new Date(2026, 10, 5, 12).getTime();

export default {
  views: { vVoteDialog: () => ({ itemInfoName: '夜班面馆', itemUid: '105' }) },
  scenes: {
    /** With some tickets and some strokes on the board. */
    forecast: async () => {
      await prepareScene('town');
      moveDate(NOVEMBER);
      game.mgrGameTimer.getRealWorldTime = () => NOVEMBER;
      game.mgrForecast.onLoad();
      Object.assign(Reflect.get(game.mgrForecast, 'record') as object, { haveVoteCnt: 4, turnVoteCnt: 7 });
    },
  },
} satisfies Samples;
