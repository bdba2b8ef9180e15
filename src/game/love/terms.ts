import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';
import { isMarried } from './bride';
import { LOVER_NPC_ID } from './LOVER_NPC_ID';

/** Step of the fifth stage at which the player and the heroine are inseparable. */
const together: Record<number, number> = { [LOVER_NPC_ID.GuDaVuz]: 10, [LOVER_NPC_ID.TingEr]: 15, [LOVER_NPC_ID.QiaoQiYue]: 14 };

export const terms: Terms = {
  /** 1 when the player and the girlfriend are inseparable. */
  GETCURLOVESTATE: () => {
    const lover = game.mgrLove.getLoverNpcId();
    const needed = together[lover];
    if (needed === undefined || !game.mgrLove.isLover(lover)) return 0;
    const stage = game.mgrLove.getLoveStage(lover);
    return stage > 5 || (stage === 5 && game.mgrLove.getLoveProgress(lover) >= needed) ? 1 : 0;
  },
  /** Progress of the love story: ten times the stage, plus the step up to nine. 0: not met yet, left, or gone. */
  LOVE: (npcId = '0') => {
    const { mgrLove } = game;
    const id = Number(npcId);
    const progress = mgrLove.getLoveProgress(id);
    return progress && !mgrLove.isBreakWithNpc(id) && !mgrLove.isDisappeared(id) ? 10 * mgrLove.getLoveStage(id) + Math.min(9, progress) : 0;
  },
  /** 1 when the player has played this event, a row of `love_event_db`. */
  LIVED: (eventId = '0') => Number(game.mgrLove.hasLived(Number(eventId))),
  /** The player's answer to the heroine's question whether they are a couple: 0 not asked, 1 yes, 2 no or not yet. */
  ANSWER: (npcId = '0') => game.mgrLove.getAnswer(Number(npcId)),
  /** The player's girlfriend, even while she is missing; 0 for none. */
  LOVED: () => game.mgrLove.getGirlfriend(),
  /** The heroine who asks whether they are a couple, or has heard yes; 0 for none. */
  ASKING: () => game.mgrLove.getUniqueNpcId(),
  /** 1 when the player is engaged to this heroine. */
  ENGAGED: (npcId = '0') => (game.mgrLove.getFinalLoverId() === Number(npcId) ? 1 : 0),
  /** 1 when the player is married. */
  MARRIED: () => Number(isMarried()),
  /** 1 when this girlfriend is angry with the player today. */
  SULKS: (npcId = '0') => (game.mgrLove.findQuarrel(Number(npcId)) ? 1 : 0),
  /** 1 when this heroine has left without a goodbye. */
  MISSING: (npcId = '0') => Number(game.mgrLove.isDisappeared(Number(npcId))),
  /** 1 when this heroine has left after the flood, and her diary is at the parcel station. */
  LEFT: (npcId = '0') => Number(game.mgrCataclysm3.isDiaryLeft(Number(npcId))),
  /** Days since the player left this heroine, counted from 1; 0 if they have not. */
  APART: (npcId = '0') => game.mgrLove.getDaysApart(Number(npcId)),
  /** 元 in the savings jar of the player and 婷儿. */
  SAVED: () => game.mgrLoveBank.getSaved(),
  /** 1 while the player hands out leaflets. */
  LEAFLETS: () => (game.mgrLove.isLeafleting() ? 1 : 0),
  /** The heroine who is out with the player for a meal; 0 for none. */
  TREATING: () => (game.mgrLove.isTreating() ? game.mgrLove.getTreatNpcId() : 0),
  /** 1 when the player has just carried bricks and is thirsty. */
  THIRSTY: () => (game.mgrMoveBrick.canBrickDrink() ? 1 : 0),
};
