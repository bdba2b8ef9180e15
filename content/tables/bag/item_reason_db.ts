import { rows } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';

/** Gains that may be large without anybody cheating: withdrawals, houses, investments, treasures; tickets less so. */
const limits: Record<string, number> = {
  ...Object.fromEntries([47, 65, 67, 75, 76, 80, 97, 176, 247].map((id) => [id, 1_500_000])),
  ...Object.fromEntries([178, 179, 182].map((id) => [id, 300_000])),
};

export default rows(
  'item_reason_db',
  'common',
  Object.values(ITEM_REASON_DB_ID).map((id) => ({ id: Number(id), ...(limits[id] && { limit: limits[id] }) })),
);
