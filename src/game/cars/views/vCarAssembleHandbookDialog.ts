import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vCarAssembleHandbookDialog.prefab';
import type { vCarAssembleHandbookItem } from './vCarAssembleHandbookItem';

/** All car parts. Those that the player has never had are dim. */
export class vCarAssembleHandbookDialog extends dialog<typeof prefab>() {
  private selectPartId = 0;

  override onResourceLoaded(): void {
    // A page shows all parts of a kind, so it needn't scroll.
    this.nodeList.setTouchScrollEnabled(false);
    this.nodeList.setCells<number, vCarAssembleHandbookItem>('vCarAssembleHandbookItem', (cell, partId) => {
      cell.context.fOnClick = (chosen) => this.select(chosen);
      cell.fillData(partId, this.selectPartId);
    });
    this.tabsType.fOnChosen = () => this.showType();
    this.showType();
  }
  private showType(): void {
    const parts = game.mgrCarModification.getPartIdsByType(this.tabsType.chosen + 1);
    this.nodeList.setDatas(parts);
    if (parts[0]) this.select(parts[0]);
  }
  private select(partId: number): void {
    this.selectPartId = partId;
    game.mgrCarModification.deleteNewTag(partId);
    const { name, desc } = cfg.get_car_part_db(partId)!;
    this.labelName.string = name;
    this.labelEff.string = desc;
    this.nodeList.refreshActiveCells();
  }
}
