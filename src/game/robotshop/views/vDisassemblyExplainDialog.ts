import { WorkPages } from '@/world/work/workPages';

/** Explains 小光's shop in five pictures. */
export class vDisassemblyExplainDialog extends WorkPages {
  protected readonly pages = 5;
  protected readonly enough = 5;
}
