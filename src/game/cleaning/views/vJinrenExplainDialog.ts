import { WorkPages } from '@/world/work/workPages';

/** Explains how to draw a route. */
export class vJinrenExplainDialog extends WorkPages {
  protected readonly pages = 5;
  protected readonly enough = 5;
}
