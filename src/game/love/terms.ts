import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';
import { LOVER_NPC_ID } from './LOVER_NPC_ID';

/** How far a heroine's last stages have to be. */
const together: Record<number, number> = { [LOVER_NPC_ID.GuDaVuz]: 10, [LOVER_NPC_ID.TingEr]: 15, [LOVER_NPC_ID.QiaoQiYue]: 14 };

export const terms: Terms = {
  /** 1 when the player and the heroine of his heart belong together. */
  GETCURLOVESTATE: () => {
    const lover = game.mgrLove.getLoverNpcId();
    const needed = together[lover];
    if (needed === undefined || !game.mgrLove.isLover(lover)) return 0;
    return game.mgrLove.getLoveStage(lover) >= 5 && game.mgrLove.getLoveProgress(lover) >= needed ? 1 : 0;
  },
};
