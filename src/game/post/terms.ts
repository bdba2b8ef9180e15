import { POST_TYPE2 } from '#content/town/letters';
import type { Terms } from '@/world/condition/EXPRESSION';
import { isSonsLife } from '@/world/role/whoseLife';
import { game } from '@/zvframework/game';
import type { PostInfo } from './letter';

const isAnswer = ({ base }: PostInfo): boolean => base.type2 === POST_TYPE2.reply;

export const terms: Terms = {
  /** 1 when the player can write and get letters. */
  POST: () => Number(game.mgrPostbox.isOpen()),
  /** 1 in the son's life when somebody has answered a letter: then the player hears of the help groups, which the sister doesn't have. */
  PENFRIEND: () => Number(isSonsLife() && Object.values(game.mgrPostbox.record.allPostInfos).some(isAnswer)),
};
