import { WorkPages } from '@/world/work/workPages';

/** 祁厂长 explains his furnaces. */
export class vMaterialSteelExplainDialog extends WorkPages {
  protected readonly pages = 3;
  protected readonly enough = 3;
}
