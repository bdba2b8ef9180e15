import { WorkPages } from '@/world/work/workPages';

/** The rules, in two pages. The sale waits. */
export class vBigFlashSaleExplainDialog extends WorkPages {
  protected readonly pages = 2;
  protected readonly enough = 2;
}
