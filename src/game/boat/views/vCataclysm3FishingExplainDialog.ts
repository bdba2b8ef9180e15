import { WorkPages } from '@/world/work/workPages';

/** 鲁伯 explains the sea by night, in three pages. */
export class vCataclysm3FishingExplainDialog extends WorkPages {
  protected readonly pages = 3;
  protected readonly enough = 3;
}
