import { cfg } from '@/cfg';
import { Manager } from '@/zvframework/Manager';
import type { UpdateNoticeRow } from './rows';

/** The notices about what changed in each version. */
export class mgrUpdateNotice extends Manager {
  private static updateCur: UpdateNoticeRow[] = [];
  private static updateHistorys: UpdateNoticeRow[][] = [];

  static override onLoad(): void {
    super.onLoad();
    const notices: UpdateNoticeRow[][] = [];
    cfg.forDb_update_notice_db((_id, row) => {
      const open = notices.at(-1);
      if (open?.[0]?.noticeId === row.noticeId) open.push(row);
      else notices.push([row]);
    });
    mgrUpdateNotice.updateCur = notices.pop() ?? [];
    mgrUpdateNotice.updateHistorys = notices;
  }
  static getUpdateCur(): UpdateNoticeRow[] {
    return mgrUpdateNotice.updateCur;
  }
  /** Older notices, the oldest first. */
  static getUpdateHistroys(): UpdateNoticeRow[][] {
    return mgrUpdateNotice.updateHistorys;
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrUpdateNotice: typeof mgrUpdateNotice;
  }
}
