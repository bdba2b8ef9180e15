import { WorkPages } from '@/world/work/workPages';

/** 祁厂长 explains what can't be held. */
export class vMaterialTileExplainDialog extends WorkPages {
  protected readonly pages = 3;
  protected readonly enough = 3;
}
