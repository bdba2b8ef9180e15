import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';
import { isMarried } from './bride';
import { LOVER_NPC_ID } from './LOVER_NPC_ID';

/** Where somebody is in the fifth stage when the two can't be thought apart any more. */
const together: Record<number, number> = { [LOVER_NPC_ID.GuDaVuz]: 10, [LOVER_NPC_ID.TingEr]: 15, [LOVER_NPC_ID.QiaoQiYue]: 14 };

export const terms: Terms = {
  /** 1 when the player and the heroine of his heart belong together. */
  GETCURLOVESTATE: () => {
    const lover = game.mgrLove.getLoverNpcId();
    const needed = together[lover];
    if (needed === undefined || !game.mgrLove.isLover(lover)) return 0;
    const stage = game.mgrLove.getLoveStage(lover);
    return stage > 5 || (stage === 5 && game.mgrLove.getLoveProgress(lover) >= needed) ? 1 : 0;
  },
  /** How far it is with somebody: ten times the stage, and the step, up to nine. 0: the two have not met, or have parted, or she is gone. */
  LOVE: (npcId = '0') => {
    const { mgrLove } = game;
    const id = Number(npcId);
    const progress = mgrLove.getLoveProgress(id);
    return progress && !mgrLove.isBreakWithNpc(id) && !mgrLove.isDisappeared(id) ? 10 * mgrLove.getLoveStage(id) + Math.min(9, progress) : 0;
  },
  /** What the player has answered when she asked whether they belong together: 0 she has not, 1 yes, 2 no or not yet. */
  ANSWER: (npcId = '0') => game.mgrLove.getAnswer(Number(npcId)),
  /** The woman he belongs to, or 0. */
  LOVED: () => game.mgrLove.getUniqueNpcId(),
  /** 1 when the two have promised each other a whole life. */
  ENGAGED: (npcId = '0') => (game.mgrLove.getFinalLoverId() === Number(npcId) ? 1 : 0),
  /** 1 when the two have been to the registry. */
  MARRIED: () => Number(isMarried()),
  /** 1 when somebody who belongs to the player has a bad day, and he has something to do with it. */
  SULKS: (npcId = '0') => (game.mgrLove.findQuarrel(Number(npcId)) ? 1 : 0),
  /** 1 when somebody has gone away without a goodbye. */
  MISSING: (npcId = '0') => Number(game.mgrLove.isDisappeared(Number(npcId))),
  /** 1 when somebody has gone after the flood, and what she wrote lies at the parcel station. */
  LEFT: (npcId = '0') => Number(game.mgrCataclysm3.isDiaryLeft(Number(npcId))),
  /** Days since the player has left somebody, counted from 1; 0: he has not. */
  APART: (npcId = '0') => game.mgrLove.getDaysApart(Number(npcId)),
  /** 元 in the jar that he keeps with 婷儿. */
  SAVED: () => game.mgrLoveBank.getSaved(),
  /** 1 while leaflets are handed out. */
  LEAFLETS: () => (game.mgrLove.isLeafleting() ? 1 : 0),
  /** The person who is out with the player to eat, or 0. */
  TREATING: () => (game.mgrLove.isTreating() ? game.mgrLove.getTreatNpcId() : 0),
  /** 1 after bricks, when one is thirsty. */
  THIRSTY: () => (game.mgrMoveBrick.canBrickDrink() ? 1 : 0),
};
