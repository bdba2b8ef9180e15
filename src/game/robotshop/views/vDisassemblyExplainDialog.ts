import { WorkPages } from '@/world/work/workPages';

/** What 小光 does with old things, in five pictures. */
export class vDisassemblyExplainDialog extends WorkPages {
  protected readonly pages = 5;
  protected readonly enough = 5;
}
