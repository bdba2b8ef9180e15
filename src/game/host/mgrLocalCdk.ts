import { cfg } from '@/cfg';
import { Condition } from '@/world/condition/Condition';
import { GameManager } from '@/zvframework/GameManager';
import { mapOf } from '@/zvframework/tools/shape';
import type { LocalCdkRow } from './rows';

export interface CdkResult {
  code: 'none' | 'taked' | 'successful';
  rewards: { itemId: number; amount: number }[];
}

/** Gift codes in the game's own rows. All others are checked by the channel. */
export class mgrLocalCdk extends GameManager {
  static override readonly RECORD_KEY = 'mgrLocalCdk';
  private static record: { gotCdks: Record<string, 1> };
  private static cdkCfgs = new Map<string, LocalCdkRow>();

  static override onLoad(): void {
    mgrLocalCdk.record = mgrLocalCdk.read({ gotCdks: mapOf(1 as const) });
    mgrLocalCdk.cdkCfgs = new Map(Object.values(cfg.get_local_cdk_db_map()).map((row) => [row.key, row]));
  }

  /** A code with a condition works while it holds, one without works once in a life. */
  static canTake(code: string): boolean {
    const row = mgrLocalCdk.cdkCfgs.get(code);
    if (!row) return false;
    return row.condition ? Condition.tryAnalysisCondition(row.condition) : !Object.hasOwn(mgrLocalCdk.record.gotCdks, code);
  }

  /** The caller adds the rewards. */
  static useCdk(code: string): CdkResult {
    const row = mgrLocalCdk.cdkCfgs.get(code);
    if (!row) return { code: 'none', rewards: [] };
    if (!mgrLocalCdk.canTake(code)) return { code: 'taked', rewards: [] };
    mgrLocalCdk.record.gotCdks[code] = 1;
    mgrLocalCdk.save(mgrLocalCdk.record);
    return { code: 'successful', rewards: row.rewards.map(([itemId, amount]) => ({ itemId, amount })) };
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrLocalCdk: typeof mgrLocalCdk;
  }
}
