import { ITEM_REASON_DB_ID, type ItemReason, PAID_FOR } from '@/cfgIds';
import { game } from '@/zvframework/game';

const isGain = (amount: number): boolean => amount > 0;

/**
 * Listeners to changes of the player's money, called in this order. `told` is the reason for the player's own book, `reason` the one for everything
 * else.
 */
const readers: readonly ((amount: number, reason: ItemReason, told: ItemReason) => void)[] = [
  // Bank deposits and withdrawals are neither income nor expense.
  (amount, reason) =>
    reason !== ITEM_REASON_DB_ID.bankDeposit && reason !== ITEM_REASON_DB_ID.withdrawal && game.mgrNewYear2024.getRebateDragonCloud(amount),
  (amount, _, told) => (isGain(amount) ? game.mgrHouseBuy.addDailyIncome(amount, told) : game.mgrHouseBuy.addDailyExpend(-amount, told)),
  (amount) => isGain(amount) && game.mgrPhone.addMoneyToZhiFuBao(amount),
  (amount, reason) => {
    if (!isGain(amount)) game.mgrWorkingStage.addTotalExpend(-amount);
    // Money from the bank is no income: otherwise a player could become rich by carrying it there and back.
    else if (reason !== ITEM_REASON_DB_ID.withdrawal) game.mgrWorkingStage.addTotalIncome(amount);
  },
  (amount) => game.mgrRank.moneyChange(amount),
  (amount, reason) => game.mgrRank.moneyChangeAndReason(amount, reason),
  (amount, reason) => {
    if (!reason || reason === '0') return;
    const { mgrGameTimer: clock } = game;
    game.mgrSdk.statisOnAddItemAmount(10_000 * clock.getGameRestartCount() + clock.getCurDayIndex(), amount, reason);
  },
];

const ownReasons: ReadonlySet<string> = new Set(Object.values(PAID_FOR));

export function bookGold(amount: number, told: ItemReason): void {
  const reason = ownReasons.has(told) ? '' : told;
  for (const read of readers) read(amount, reason, told);
}
