import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { Condition } from '@/world/condition/Condition';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { type Messages, MsgHandler } from '@/zvframework/MsgHandler';
import { slot } from '@/zvframework/slot';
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
    slot.on(mgrLocalCdk, { MSG_SDK_USE_CDK_SUCCESSFUL: mgrLocalCdk.onHostRewards });
  }

  /** Hosts take a code only once: what it brings is given also when the answer comes late, and nobody waits before the form any more. */
  private static onHostRewards({ items }: Messages['MSG_SDK_USE_CDK_SUCCESSFUL']): void {
    const { mgrBag, mgrTip } = game;
    const known = items.filter(({ itemId, amount }) => cfg.get_item_template_db(itemId) && Number.isSafeInteger(amount) && amount > 0);
    for (const { itemId, amount } of known) {
      mgrBag.addItemAmount(itemId, amount, ITEM_REASON_DB_ID.giftCode);
      mgrTip.showMsgTip(`${cfg.get_item_template_db(itemId)!.name}+${amount}`);
    }
    if (known.length < items.length) mgrTip.showMsgTip(`有${items.length - known.length}样奖励没认出来，请联系客服`);
    if (items.length > 0 && known.length === 0) return;
    mgrTip.showMsgTip('兑换成功!');
    MsgHandler.sendMsg('MSG_HOST_CODE_PAID');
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
