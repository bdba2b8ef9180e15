import { WorkPages } from '@/world/work/workPages';

/** 安站长 explains how the train earns money. */
export class vTravelerExplainDialog extends WorkPages {
  protected readonly pages = 6;
  protected readonly enough = 6;
}
