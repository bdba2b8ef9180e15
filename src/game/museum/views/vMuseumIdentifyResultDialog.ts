/*
 * Shows what came out of identifying: a single item large, with its picture, name and description,
 * or several items as a list of cells. The choice is made once, from the number of ids in the
 * context, when the resources are loaded.
 */
import { cfg } from '@/cfg';
import { dialog } from '@/zvframework/view/view';
import type { vMuseumIdentifyResult } from './vMuseumIdentifyResult';
import type prefab from './vMuseumIdentifyResultDialog.prefab';

const grades = [0, 1, 2, 3, 4] as const;

/** The result of identifying. */
export class vMuseumIdentifyResultDialog extends dialog<typeof prefab, { items: readonly number[]; fOnDialogClose?(): void }>() {
  override onResourceLoaded(): void {
    const { items } = this.context;
    const [first] = items;
    this.nodeSingle.active = items.length === 1;
    this.nodeMultiple.active = items.length !== 1;
    if (items.length === 1 && first) this.showOne(first);
    else this.nodeList.setCells('vMuseumIdentifyResult', (cell: vMuseumIdentifyResult, itemId: number) => cell.fillData(itemId)).setDatas([...items]);
  }
  /** Shows a single result. If it is another lump of mud, its grade stays hidden. */
  private showOne(itemId: number): void {
    const relic = cfg.get_museum_relic_db(itemId);
    // A row in the table of unknown relics comes first; the relic row only stands in for a missing
    // one. An id must therefore be in at least one of the two tables.
    const row = cfg.get_museum_unknown_relic_db(itemId) ?? relic!;
    this.spriteIcon.loadSpriteFrameAdaptDouble(row.icon);
    this.labelName.string = row.name;
    this.labelDesc.string = row.desc;
    for (const grade of grades) {
      // Without a relic row the grade counts as 0 here, while the tags below compare with
      // undefined and all stay off. Quality 3 turns on background 3 and tag 3.
      this[`nodeBgType${grade}`].active = grade === (relic?.relicQuality ?? 0);
      if (grade > 0) this[`nodeTagType${grade as 1 | 2 | 3 | 4}`].active = grade === relic?.relicQuality;
    }
  }
  onTouchButtonSure(): void {
    if (!this.bClosing) this.closeDialog();
  }
}
