import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { game } from '@/zvframework/game';
import type { SoundId } from '@/zvframework/sounds';
import type { ChatEvent, ChatRow } from './rows';

export interface ChatAnswer {
  says: string;
  jump: number;
  effect: number;
  event: ChatEvent | null;
  sound?: SoundId;
  ad: string;
  condition: string;
  lockTip: string;
}

/** What can be answered now: paying needs the money, having none needs an empty purse, and a video has to be there. */
export function chatAnswers(row: ChatRow): ChatAnswer[] {
  const wanted = row.repaymentNum ?? 0;
  const canPay = game.mgrBag.gold >= wanted || game.mgrBank.getBalance() >= wanted;
  return (row.textOptions ?? [])
    .map((says, i) => ({
      says,
      jump: row.optionJumpIds?.[i] ?? 0,
      effect: row.optionEffects?.[i] ?? 0,
      event: row.optionEvents?.[i] ?? null,
      sound: row.optionSoundIds?.[i],
      ad: row.optionAdvId?.[i] ?? '',
      condition: row.optionConditions?.[i] ?? '',
      lockTip: row.optionLockTip?.[i] ?? '',
    }))
    .filter(({ event }) => (event?.[0] === 'repayment' ? canPay : event?.[0] === 'noMoney' ? !canPay : true))
    .filter(({ ad }) => !ad || game.mgrAd.preCheckCanTriggerAdEvent(ad));
}

/** Out of the purse, else from the bank. */
export function repay({ repaymentNum = 0 }: ChatRow): void {
  if (game.mgrBag.gold < repaymentNum) game.mgrBank.withdraw(repaymentNum);
  game.mgrBag.charge(repaymentNum, ITEM_REASON_DB_ID.loanRepaid);
  game.mgrTask.commitData('MSG_PAY_LOAN', repaymentNum);
}
export function useEffect(effectId: number | undefined): void {
  if (effectId) game.GameProxy.useOption(cfg.get_fix_NPC_option_db(effectId));
}
