import { WorkPages } from '@/world/work/workPages';

/** 宋姐 explains her stove, since it is hers. */
export class vCookExplainDialog extends WorkPages {
  protected readonly pages = 2;
  protected readonly enough = 2;
}
