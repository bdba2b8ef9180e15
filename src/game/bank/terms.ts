import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** 元 in the account; −1 without an account. */
  BANK: () => game.mgrBank.getBalance(),
  /** 1 if the phone has the fund app. */
  FUNDAPP: () => Number(game.mgrBank.isFundUnlocked()),
};
