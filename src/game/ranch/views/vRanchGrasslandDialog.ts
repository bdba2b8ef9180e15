/*
 * Reads the figures of the grass once at opening and writes them with their units; they aren't
 * refreshed while the dialog is open.
 */
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vRanchGrasslandDialog.prefab';

const troubles: readonly [matterId: number, name: string][] = [
  [1, '干旱'],
  [2, '营养不良'],
  [3, '有虫害'],
];

/** The state of the grass: amount, growth, nutrition and trouble. */
export class vRanchGrasslandDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    const { mgrRanch } = game;
    this.labelRest.string = `${mgrRanch.getRestGrassAmount()}株`;
    this.labelGrow.string = `${mgrRanch.getGrassGrowSpeed()}株/小时`;
    this.labelUse.string = `${mgrRanch.getGrassUseSpeed()}株/小时`;
    this.labelNutrition.string = `${mgrRanch.getNutritionDegree()}%`;
    // Only matters that are present give a name; with 1 and 3 the line lists 干旱、有虫害.
    const wrong = troubles.flatMap(([matterId, name]) => (mgrRanch.isHaveMatter(matterId) ? [name] : []));
    this.labelMatter.string = wrong.length > 0 ? `异常：${wrong.join('、')}` : '';
    const grade = mgrRanch.getGrassGrade();
    // Grades count from 1, so grade 2 shows nodeLevel2 alone.
    [this.nodeLevel1, this.nodeLevel2, this.nodeLevel3].forEach((node, i) => {
      node.active = i + 1 === grade;
    });
  }
}
