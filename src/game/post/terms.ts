import { POST_TYPE2 } from '#content/town/letters';
import type { Terms } from '@/world/condition/EXPRESSION';
import { isSonsLife } from '@/world/role/whoseLife';
import { game } from '@/zvframework/game';
import type { PostInfo } from './letter';

const isAnswer = ({ base }: PostInfo): boolean => base.type2 === POST_TYPE2.reply;

export const terms: Terms = {
  /** 1 as soon as letters can be written and come. */
  POST: () => Number(game.mgrPostbox.isOpen()),
  /** 1 once somebody has answered him: then he hears of the help groups. She lives in none. */
  PENFRIEND: () => Number(isSonsLife() && Object.values(game.mgrPostbox.record.allPostInfos).some(isAnswer)),
};
