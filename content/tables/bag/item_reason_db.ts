import { rows } from '@/cfg';
import { ITEM_REASON_DB_ID as REASON } from '@/cfgIds';

const LAST = 350;
/** Gains that may be large without anybody cheating: withdrawals, houses, investments, treasures; tickets less so. */
const large: readonly string[] = [
  ...[REASON.withdrawal, REASON.houseAuctioned, REASON.houseSold, REASON.houseIncome],
  ...[REASON.investmentProfit, REASON.investmentReturned, REASON.ownShop, REASON.riverGoods, REASON.treasureAuctioned],
];
const tickets: readonly string[] = [REASON.scratchedCards, REASON.scratchedBalls, REASON.scratchedCells];
const limitOf = (id: string): number | undefined => (large.includes(id) ? 1_500_000 : tickets.includes(id) ? 300_000 : undefined);

/** Numbers that were given, also where nothing has them any more, and the few reasons that are called otherwise. */
const ids = new Set([...Array.from({ length: LAST }, (_, i) => String(i + 1)), ...Object.values(REASON)]);

export default rows(
  'item_reason_db',
  'common',
  [...ids].map((id) => {
    const limit = limitOf(id);
    return { id, ...(limit && { limit }) };
  }),
);
