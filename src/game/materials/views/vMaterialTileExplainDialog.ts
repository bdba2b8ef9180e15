import { WorkPages } from '@/world/work/workPages';

/** 祁厂长's instructions for the tile workshop. */
export class vMaterialTileExplainDialog extends WorkPages {
  protected readonly pages = 3;
  protected readonly enough = 3;
}
