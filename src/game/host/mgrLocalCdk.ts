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

/** Gift codes in the game's own table. All others are checked by the host. */
export class mgrLocalCdk extends GameManager {
  static override readonly RECORD_KEY = 'mgrLocalCdk';
  private static record: { gotCdks: Record<string, 1> };
  private static cdkCfgs = new Map<string, LocalCdkRow>();

  static override onLoad(): void {
    mgrLocalCdk.record = mgrLocalCdk.read({ gotCdks: mapOf(1 as const) });
    mgrLocalCdk.cdkCfgs = new Map(Object.values(cfg.get_local_cdk_db_map()).map((row) => [row.key, row]));
    slot.on(mgrLocalCdk, { MSG_SDK_USE_CDK_SUCCESSFUL: mgrLocalCdk.onHostRewards });
  }

  /** Gives the items for a code of the host, even if its answer comes after the form was closed: the host takes each code only once. */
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

  /** Whether the code works now. With a condition it works whenever that holds, without one once in a life. */
  static canTake(code: string): boolean {
    const row = mgrLocalCdk.cdkCfgs.get(code);
    if (!row) return false;
    return row.condition ? Condition.tryAnalysisCondition(row.condition) : !Object.hasOwn(mgrLocalCdk.record.gotCdks, code);
  }

  /** Uses up a code. The caller gives the player the rewards. */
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
