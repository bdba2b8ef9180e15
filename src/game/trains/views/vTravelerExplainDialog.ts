import { WorkPages } from '@/world/work/workPages';

/** 安站长 explains how a train earns money, as long as nobody falls into the gap. */
export class vTravelerExplainDialog extends WorkPages {
  protected readonly pages = 6;
  protected readonly enough = 6;
}
