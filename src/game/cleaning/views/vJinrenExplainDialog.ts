import { WorkPages } from '@/world/work/workPages';

/** How a route is drawn. */
export class vJinrenExplainDialog extends WorkPages {
  protected readonly pages = 5;
  protected readonly enough = 5;
}
