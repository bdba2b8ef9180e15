import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vAnniversaryBoxRatioDialog.prefab';
import type { Ratio, vAnniversaryRatioItem } from './vAnniversaryRatioItem';

const PER_ROW = 2;

export class vAnniversaryBoxRatioDialog extends dialog<typeof prefab, { dropId: number }>() {
  override onResourceLoaded(): void {
    const ratios = game.mgrDrop.getDropItemRatios(this.context.dropId);
    const lines = Array.from({ length: Math.ceil(ratios.length / PER_ROW) }, (_, i) => ratios.slice(PER_ROW * i, PER_ROW * (i + 1)));
    this.nodeList.setCells('vAnniversaryRatioItem', (cell: vAnniversaryRatioItem, line: Ratio[]) => cell.fillData(line));
    this.nodeList.setDatas(lines);
  }
}
