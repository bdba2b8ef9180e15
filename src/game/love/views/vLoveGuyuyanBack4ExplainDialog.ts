import { WorkPages } from '@/world/work/workPages';

/** The instructions for the search at the forks. */
export class vLoveGuyuyanBack4ExplainDialog extends WorkPages {
  protected readonly pages = 3;
  protected readonly enough = 3;
}
