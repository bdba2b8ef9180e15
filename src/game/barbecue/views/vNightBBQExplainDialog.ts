import { WorkPages } from '@/world/work/workPages';

/** The rules of the grill, explained by 麦麦提. */
export class vNightBBQExplainDialog extends WorkPages {
  protected readonly pages = 3;
  protected readonly enough = 3;
}
