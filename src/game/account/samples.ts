/*
 * Gives the title dialog two owned titles, one worn, and a list cell its argument.
 */
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import type { Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import { allTitles } from './titles';

export default {
  fills: {
    vTitleDialog: () => {
      const [, second, third] = allTitles();
      for (const { id } of [second!, third!]) game.mgrBag.addItemAmount(id, 1, ITEM_REASON_DB_ID.dailyRank, true);
      // `getTitleId` returns 0 for a title whose item isn't owned.
      game.mgrRank.setTitleId(second!.id);
    },
  },
  cells: {
    vRankRewardListItem: () => [1],
  },
} satisfies Samples;
