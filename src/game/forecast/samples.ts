import { prepareScene, type Samples } from '@/play/samples';
import { moveDate } from '@/zvframework/feasts';
import { game } from '@/zvframework/game';

/** A day in the fourth turn. */
const NOVEMBER = new Date(2026, 10, 5, 12).getTime();

export default {
  views: { vVoteDialog: () => ({ itemInfoName: '夜班面馆', itemUid: '105' }) },
  scenes: {
    /** The street with some tickets in hand and some votes given. */
    forecast: async () => {
      await prepareScene('town');
      moveDate(NOVEMBER);
      game.mgrGameTimer.getRealWorldTime = () => NOVEMBER;
      game.mgrForecast.onLoad();
      Object.assign(Reflect.get(game.mgrForecast, 'record') as object, { haveVoteCnt: 4, turnVoteCnt: 7 });
    },
  },
} satisfies Samples;
