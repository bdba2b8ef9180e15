import { WorkPages } from '@/world/work/workPages';

/** 阿绫 counts down seven things. */
export class vOutdoorLiveExplainDialog extends WorkPages {
  protected readonly pages = 7;
  protected readonly enough = 7;
}
