import { WorkPages } from '@/world/work/workPages';

/** 祁厂长 explains what a cut costs. */
export class vMaterialWoodExplainDialog extends WorkPages {
  protected readonly pages = 3;
  protected readonly enough = 3;
}
