import { WorkPages } from '@/world/work/workPages';

/** 冯站长 explains the work, once. */
export class vExpressExpainDialog extends WorkPages {
  protected readonly pages = 4;
  protected readonly enough = 2;
}
