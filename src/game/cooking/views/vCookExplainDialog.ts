import { WorkPages } from '@/world/work/workPages';

/** The rules of cooking, explained by 宋姐. */
export class vCookExplainDialog extends WorkPages {
  protected readonly pages = 2;
  protected readonly enough = 2;
}
