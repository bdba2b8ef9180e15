import { WorkPages } from '@/world/work/workPages';

/** 祁厂长's instructions for the steel workshop. */
export class vMaterialSteelExplainDialog extends WorkPages {
  protected readonly pages = 3;
  protected readonly enough = 3;
}
