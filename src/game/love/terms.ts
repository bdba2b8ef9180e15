import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';
import { isMarried } from './bride';
import { LOVER_NPC_ID } from './LOVER_NPC_ID';

/** Step of the fifth stage at which the player and the heroine are inseparable. */
const together: Record<number, number> = { [LOVER_NPC_ID.GuDaVuz]: 10, [LOVER_NPC_ID.TingEr]: 15, [LOVER_NPC_ID.QiaoQiYue]: 14 };

export const terms: Terms = {
  /** 1 when the heroine of the player's choice is his girlfriend. */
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
  /** 1 when this event has been lived with her: a row of `love_event_db`. */
  LIVED: (eventId = '0') => Number(game.mgrLove.hasLived(Number(eventId))),
  /** The player's answer to her question whether they are a couple: 0 not asked, 1 yes, 2 no or not yet. */
  ANSWER: (npcId = '0') => game.mgrLove.getAnswer(Number(npcId)),
  /** The player's girlfriend, also while she is missing, or 0. */
  LOVED: () => game.mgrLove.getGirlfriend(),
  /** The heroine who asks whether they are a couple, or has heard yes; 0 for none. */
  ASKING: () => game.mgrLove.getUniqueNpcId(),
  /** 1 when the player is engaged to her. */
  ENGAGED: (npcId = '0') => (game.mgrLove.getFinalLoverId() === Number(npcId) ? 1 : 0),
  /** 1 when the player is married. */
  MARRIED: () => Number(isMarried()),
  /** 1 when the girlfriend is angry with the player today. */
  SULKS: (npcId = '0') => (game.mgrLove.findQuarrel(Number(npcId)) ? 1 : 0),
  /** 1 when she has left without a goodbye. */
  MISSING: (npcId = '0') => Number(game.mgrLove.isDisappeared(Number(npcId))),
  /** 1 when she has left after the flood, and her diary is at the parcel station. */
  LEFT: (npcId = '0') => Number(game.mgrCataclysm3.isDiaryLeft(Number(npcId))),
  /** Days since the player left her, counted from 1; 0: he has not. */
  APART: (npcId = '0') => game.mgrLove.getDaysApart(Number(npcId)),
  /** 元 in the jar that he shares with 婷儿. */
  SAVED: () => game.mgrLoveBank.getSaved(),
  /** 1 while leaflets are handed out. */
  LEAFLETS: () => (game.mgrLove.isLeafleting() ? 1 : 0),
  /** The heroine who is out with the player for a meal, or 0. */
  TREATING: () => (game.mgrLove.isTreating() ? game.mgrLove.getTreatNpcId() : 0),
  /** 1 after the player has carried bricks, when he is thirsty. */
  THIRSTY: () => (game.mgrMoveBrick.canBrickDrink() ? 1 : 0),
};
