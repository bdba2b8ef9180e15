/*
 * Shows the results stored for the animal named in the context, in reverse order, and closes at
 * once if that animal has no record or config row.
 */
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import { rowOf, showAnimal } from '../looks';
import type prefab from './vRanchExperimentHistoryDialog.prefab';
import type { vRanchExperimentHistoryItem } from './vRanchExperimentHistoryItem';

export class vRanchExperimentHistoryDialog extends dialog<typeof prefab, { uid: number }>() {
  override onResourceLoaded(): void {
    const { mgrRanch } = game;
    const cattle = mgrRanch.getCattleByUid(this.context.uid);
    const row = rowOf(cattle);
    if (!cattle || !row) {
      this.closeDialog(true);
      return;
    }
    // Copied before reversing, because reverse works in place and would turn the stored history
    // around.
    const history = [...(mgrRanch.getCattleExperimentInfo(cattle.uid)?.history ?? [])].reverse();
    this.nodeList.setCells('vRanchExperimentHistoryItem', (cell: vRanchExperimentHistoryItem, result: number[]) => cell.fillData(result));
    this.nodeList.setDatas(history);
    this.labelName.string = cattle.name;
    this.labelSays.string = history.length ? '每一道都舔过盘子，只是表情不一样。' : '它还什么都没尝过，嘴很干净。';
    showAnimal(this.figureCattle, row, cattle.growthStage, history.length ? 'happy' : 'idle');
  }
}
