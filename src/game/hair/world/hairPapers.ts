import { BuildingBase } from '@/world/actors/BuildingBase';
import type { TitlePlace } from '@/world/actors/theWorld';
import { isReached, reachFor } from '@/world/role/reachFor';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';

const reach: TitlePlace = { interactiveDisX: 100, interactiveDisY: 100, titleOffsetX: 0, titleOffsetY: 35 };

interface Paper {
  label: string;
  itemId: number;
  /** `before`: item of the paper that must be found first. `task`: the task that must have begun. */
  before?: number;
  task?: number;
}
const papers: Record<string, Paper> = {
  BuildingHairPaper1: { label: '纸条1', itemId: 9014 },
  BuildingHairPaper2: { label: '纸条2', itemId: 9015, before: 9014 },
  BuildingHairPaper3: { label: '纸条3', itemId: 9016, before: 9015, task: 42_320 },
  BuildingHairPaper4: { label: '纸条4', itemId: 9017, before: 9016, task: 42_321 },
  BuildingHair: { label: '杂志册', itemId: ItemConst.ITEM_ID_HAIR_MAP, before: 9017, task: 42_322 },
};

/** The notes and the magazine of a customer who never spoke. They appear one after the other, until 托尼老师 has the magazine. */
class HairPaper extends BuildingBase {
  private get paper(): Paper {
    return papers[this.name]!;
  }
  private get isThere(): boolean {
    const { itemId, before, task } = this.paper;
    const has = (id: number) => game.mgrBag.getItemAmountIncludeWarehouse(id) > 0;
    if (game.mgrHaircut.isTakedHairStyleId(ItemConst.ITEM_ID_HAIR_MAP)) return false;
    // The magazine stays in the street until the barber has it.
    if (itemId !== ItemConst.ITEM_ID_HAIR_MAP && has(itemId)) return false;
    return (!before || has(before)) && (!task || game.mgrPlot.isTaskObtain(task));
  }
  override updateInSight(): void {
    const { isThere } = this;
    this.opacity = isThere ? 255 : 0;
    if (isThere && !isReached(this))
      this.showSpecialInteractiveTitle({ label: this.paper.label, kind: 'take', place: reach, onClick: () => reachFor(this, () => this.take()) });
    else this.hideInteractiveTitle();
  }
  private take(): void {
    const { itemId } = this.paper;
    game.mgrBag.addItemAmount(itemId, 1, '');
    game.mgrTip.addGotItemTip(itemId, 1);
    this.hideInteractiveTitle();
  }
}
for (const name of Object.keys(papers)) BuildingBase.registerNpcLogicEntity(name, HairPaper);
