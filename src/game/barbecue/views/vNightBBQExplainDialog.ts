import { WorkPages } from '@/world/work/workPages';

/** 麦麦提 teaches the trade for nothing. */
export class vNightBBQExplainDialog extends WorkPages {
  protected readonly pages = 3;
  protected readonly enough = 3;
}
