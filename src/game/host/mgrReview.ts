/*
 * Decides when the host's rating page may open, and remembers that it did. A request must pass a
 * random draw, then the check for an earlier review, then the check for an alert today. The record
 * changes only once the network check has succeeded.
 */
import { game } from '@/zvframework/game';
import { Manager } from '@/zvframework/Manager';
import { random } from '@/zvframework/tools/random';
import { isOneDay, time } from '@/zvframework/tools/texts';

/** Asks the player once, after a good day's work, to rate the game. Times are in seconds, 0 for never. */
export class mgrReview extends Manager {
  static override readonly RECORD_KEY = 'mgrReview';
  private static record = { lastAlertTime: 0, lastReviewTime: 0 };

  static override onLoad(): void {
    super.onLoad();
    mgrReview.loadRecord();
  }
  static override loadRecord(): void {
    mgrReview.record = mgrReview.read({ lastAlertTime: 0, lastReviewTime: 0 });
  }
  static override saveRecord(): void {
    game.mgrRecord.setData('mgrReview', mgrReview.record);
    game.mgrRecord._requestFlush('mgrReview');
  }

  /**
   * True while no review time is stored, so true means that the player may still be asked.
   */
  static isReview(): boolean {
    return mgrReview.record.lastReviewTime === 0;
  }
  static markUnreview(): void {
    // With both times back at 0, the player can be asked again even on the same day.
    mgrReview.record = { lastAlertTime: 0, lastReviewTime: 0 };
    mgrReview.saveRecord();
  }

  static tryShowReviewDialog(): void {
    // A ratio of 30 lets a draw of 30 through and stops a draw of 31.
    if (random(0, 100) > game.mgrSdk.getCopNumberValueByKey('pop_review_ratio')) return;
    if (!mgrReview.isReview()) {
      console.log('[warn] mgrReview.tryShowReviewDialog already reviewd');
      return;
    }
    if (isOneDay(mgrReview.record.lastAlertTime, time())) {
      console.log('[warn] mgrReview.tryShowReviewDialog today already alerted');
      return;
    }
    // Both times are written when the page is requested, whatever the player does there. Without a
    // network the record stays as it was, and a later call may try again.
    game.mgrNetwork.tryCheckNetwork(
      () => {
        mgrReview.record = { lastAlertTime: time(), lastReviewTime: time() };
        mgrReview.saveRecord();
        game.mgrSdk.openReview();
      },
      () => console.log('[warn] mgrReview.showReviewDialog network faild!'),
    );
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrReview: typeof mgrReview;
  }
}
