import { SPINE_DB_ID } from '@/cfgIds';
import type { Touch } from '@/engine/touch';
import { game } from '@/zvframework/game';
import type { Spine } from '@/zvframework/Spine';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { type FieldInfo, PLACES } from '../record';
import type { vFramMangerWorkerListItem } from './vFramMangerWorkerListItem';
import type prefab from './vFramWorkFieldListItem.prefab';

const BEDS = 12;
/** Along the front of the card, from the store to its right edge: one plant for each bed. */
const PLANTS = { from: -206, step: 43, scale: 0.86 };
const OTHERS = ['crop0', 'crop1', 'crop3', 'crop4'];

/** One field of the farm, with its three places. */
export class vFramWorkFieldListItem extends view<typeof prefab>() {
  fieldData: FieldInfo | null = null;
  private plants: Spine[] = [];

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.nodeWorkerList.setTouchScrollEnabled(false).setClippingEnabled(false);
    this.nodeWorkerList.setCells('vFramMangerWorkerListItem', (item: vFramMangerWorkerListItem, workerIndex: number) =>
      item.fillData(this.fieldData!.id, workerIndex),
    );
  }
  @requireResourceLoaded
  fillData(field: FieldInfo): void {
    this.fieldData = field;
    this.labelFieldName.string = `田地${field.id}`;
    this.nodeWorkerList.setDatas(PLACES);
    this.showCrops();
  }

  /** What grows on the beds, as far as it does. */
  private showCrops(): void {
    for (const plant of this.plants) game.mgrPool.put(plant);
    this.plants = [];
    for (let gridId = 1; gridId <= BEDS; gridId++) {
      const grid = game.mgrFarm.getGridInfo(this.fieldData!.id, gridId);
      const look = grid?.bUnlock && game.mgrFarm.plantLook(grid);
      const plant = look ? game.mgrPool.get('spine', SPINE_DB_ID.knongzuowu) : null;
      if (!look || !plant) continue;
      this.nodeCrops.addChild(plant).setPosition(PLANTS.from + PLANTS.step * (gridId - 1), 0);
      plant.scale = PLANTS.scale;
      plant.play(look);
      for (const slot of OTHERS) plant.trySetAttachment(slot, null);
      plant.skeleton.advance(gridId * 0.37);
      this.plants.push(plant);
    }
  }

  onTouchButtonWarehouse(touch: Touch): void {
    if (touch.isClick() && this.fieldData) game.mgrDirector.openDialog('vFarmWorkerWarehouseDialog', { fieldId: this.fieldData.id });
  }
}
