import { WorkPages } from '@/world/work/workPages';

/** The rules of the sale, in two pages. The sale is paused meanwhile. */
export class vBigFlashSaleExplainDialog extends WorkPages {
  protected readonly pages = 2;
  protected readonly enough = 2;
}
