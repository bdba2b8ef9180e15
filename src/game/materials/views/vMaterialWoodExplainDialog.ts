import { WorkPages } from '@/world/work/workPages';

/** 祁厂长's instructions for the wood workshop. */
export class vMaterialWoodExplainDialog extends WorkPages {
  protected readonly pages = 3;
  protected readonly enough = 3;
}
