import { WorkPages } from '@/world/work/workPages';

/** What there is to know before the first fork: a flower, two beds, and a bird. */
export class vLoveGuyuyanBack4ExplainDialog extends WorkPages {
  protected readonly pages = 3;
  protected readonly enough = 3;
}
