import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vRanchExperimentHistoryDialog.prefab';
import type { vRanchExperimentHistoryItem } from './vRanchExperimentHistoryItem';

export class vRanchExperimentHistoryDialog extends dialog<typeof prefab, { uid: number }>() {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.nodeList.setCells('vRanchExperimentHistoryItem', (cell: vRanchExperimentHistoryItem, result: number[]) => cell.fillData(result));
    const history = [...(game.mgrRanch.getCattleExperimentInfo(this.context.uid)?.history ?? [])].reverse();
    this.nodeList.setDatas(history);
    this.labelNone.string = history.length ? '' : '它还什么都没尝过，嘴很干净。';
  }
}
