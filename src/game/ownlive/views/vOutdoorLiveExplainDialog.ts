/*
 * Pages through a fixed countdown: each time a page is shown, the portrait says the line at the
 * current index, and `pages` and `enough` both follow the length of the array.
 */
import type { SpeakingPortrait } from '@/kit/SpeakingPortrait';
import { WorkPages } from '@/world/work/workPages';

const COUNTS = ['七件事，我倒着数：七！', '六！', '五！', '四！……喝口水。', '三！', '二！', '一！你已经会了。'] as const;

/** 阿绫 explains streaming on seven pages. */
export class vOutdoorLiveExplainDialog extends WorkPages {
  declare keeper: SpeakingPortrait;
  protected readonly pages = COUNTS.length;
  protected readonly enough = COUNTS.length;

  protected override showPage(index: number): void {
    super.showPage(index);
    this.keeper.say(COUNTS[this.curPageIndex]!, 'happy');
  }
}
