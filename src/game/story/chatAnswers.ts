import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { takeTime } from '@/world/work/takeTime';
import { game } from '@/zvframework/game';
import type { SoundId } from '@/zvframework/sounds';
import type { ChatEvent, ChatRow } from './rows';
import { canHaveSameDay } from './sameDay';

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

const purse = (): number => Math.max(0, Math.floor(game.mgrBag.gold));
const isInPurse = (wanted: number): boolean => game.mgrBag.gold >= wanted;
/** Returns what the player has, beside a sum that somebody asks for: "口袋里有713块，还差187块", "口袋里有950块，给了还剩50块". */
export function tellPurseFor(wanted: number): string {
  if (isInPurse(wanted)) return `口袋里有${purse()}块，给了还剩${purse() - wanted}块`;
  const inBank = Math.floor(Math.max(0, game.mgrBank.getBalance()));
  if (inBank >= wanted) return '口袋里不够，从银行给';
  return purse() + inBank >= wanted ? `口袋里${purse()}块，银行里${inBank}块，得先放到一处` : `口袋里有${purse()}块，还差${wanted - purse()}块`;
}

/** Whether the player can pay a sum on the phone, out of the purse or else from the bank. */
const canPay = (sum: number): boolean => game.mgrBag.affords(sum) || game.mgrBank.getBalance() >= sum;
function bring(sum: number): void {
  if (!game.mgrBag.affords(sum)) game.mgrBank.withdraw(sum);
}
function priceOf(effectId: number): number {
  const row = cfg.get_fix_NPC_option_db(effectId);
  return row ? game.GameProxy.priceOf(row) : 0;
}

/**
 * Returns the answers that are possible now. The player can pay only with enough money, refuse only without it, and choose a video only if there is
 * one. Giving up is offered only if the player can then repeat the day.
 */
export function chatAnswers(row: ChatRow): ChatAnswer[] {
  const wanted = row.repaymentNum ?? 0;
  const bPays = canPay(wanted);
  const isOpen = ([name, how]: ChatEvent) => {
    if (name === 'repayment') return bPays;
    if (name === 'noMoney') return !bPays && canHaveSameDay();
    return how !== 'lacking' || !bPays;
  };
  return (row.textOptions ?? [])
    .map((says, i) => ({
      says: says.replace('%h', String(purse())),
      jump: row.optionJumpIds?.[i] ?? 0,
      effect: row.optionEffects?.[i] ?? 0,
      event: row.optionEvents?.[i] ?? null,
      sound: row.optionSoundIds?.[i],
      ad: row.optionAdvId?.[i] ?? '',
      condition: row.optionConditions?.[i] ?? '',
      lockTip: row.optionLockTip?.[i] ?? '',
    }))
    .filter(({ event, effect }) => (!event || isOpen(event)) && canPay(priceOf(effect)))
    .filter(({ ad }) => !ad || game.mgrAd.preCheckCanTriggerAdEvent(ad));
}

/** Asks first if the price of an answer would cost the player something else. */
export const decide = ({ effect }: ChatAnswer, answer: () => void): void => takeTime({ minutes: 0, price: priceOf(effect), bOnPhone: true }, answer);
export function repay({ repaymentNum = 0 }: ChatRow): void {
  bring(repaymentNum);
  game.mgrBag.charge(repaymentNum, ITEM_REASON_DB_ID.loanRepaid);
  game.mgrTask.commitData('MSG_PAY_LOAN', repaymentNum);
}
export function useEffect(effectId: number | undefined): void {
  if (!effectId) return;
  bring(priceOf(effectId));
  game.GameProxy.useOption(cfg.get_fix_NPC_option_db(effectId));
}
