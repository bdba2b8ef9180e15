import { SPINE_DB_ID } from '@/cfgIds';
import { tween } from '@/engine/tween';
import { pop } from '@/kit/bite';
import { words } from '@/kit/build';
import { color } from '@/kit/style';
import { countOf } from '@/world/items/stacks';
import { game } from '@/zvframework/game';
import type { Spine } from '@/zvframework/Spine';
import { Timer } from '@/zvframework/Timer';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { type FieldInfo, PLACES } from '../record';
import type { vFramMangerWorkerListItem } from './vFramMangerWorkerListItem';
import type prefab from './vFramWorkFieldListItem.prefab';

const BEDS = 12;
/** The plants along the lower edge of the card, one for each bed: design units from the first one on. */
const PLANTS = { from: -206, step: 43, scale: 0.86 };
const OTHERS = ['crop0', 'crop1', 'crop3', 'crop4'];

/** Seconds between two updates of the beds. */
const SECONDS_PER_UPDATE = 0.5;
/** Design units by which the number of new crops floats up. */
const RISE = 46;

/** One field of the farm, with its three places. It is updated while the player looks at it. */
export class vFramWorkFieldListItem extends view<typeof prefab>() {
  fieldData: FieldInfo | null = null;
  private readonly beds = Array.from({ length: BEDS }, () => ({ look: '', plant: null as Spine | null }));
  /** How many crops were in the store at the last update. */
  private stored = 0;

  override onResourceLoaded(): void {
    this.nodeWorkerList.setTouchScrollEnabled(false).setClippingEnabled(false);
    this.nodeWorkerList.setCells('vFramMangerWorkerListItem', (item: vFramMangerWorkerListItem, workerIndex: number) =>
      item.fillData(this.fieldData!.id, workerIndex),
    );
    Timer.callLoop(SECONDS_PER_UPDATE, () => this.liveOn(), this);
  }
  @requireResourceLoaded
  fillData(field: FieldInfo): void {
    this.fieldData = field;
    this.labelFieldName.string = `田地${field.id}`;
    this.nodeWorkerList.setDatas(PLACES);
    this.stored = this.harvested;
    this.showCrops();
  }
  private get harvested(): number {
    return Object.values(this.fieldData!.harvestWareHouse).reduce((sum, stacks) => sum + countOf(stacks), 0);
  }

  /** Shows the crops on the beds, as far as they have grown. */
  private showCrops(): void {
    for (const [i, bed] of this.beds.entries()) {
      const grid = game.mgrFarm.getGridInfo(this.fieldData!.id, i + 1);
      const look = (grid?.bUnlock && game.mgrFarm.plantLook(grid)) || '';
      if (look === bed.look) continue;
      bed.look = look;
      bed.plant ??= this.plant(i);
      if (!bed.plant) return;
      bed.plant.active = look !== '';
      if (look) bed.plant.play(look);
    }
  }
  private plant(place: number): Spine | null {
    const plant = game.mgrPool.get('spine', SPINE_DB_ID.knongzuowu);
    if (!plant) return null;
    plant.scale = PLANTS.scale;
    for (const slot of OTHERS) plant.trySetAttachment(slot, null);
    plant.skeleton.advance(place * 0.37);
    return this.nodeCrops.addChild(plant).setPosition(PLANTS.from + PLANTS.step * place, 0);
  }
  private liveOn(): void {
    if (!this.fieldData) return;
    this.showCrops();
    const more = this.harvested - this.stored;
    this.stored += more;
    if (more > 0) this.hopIntoStore(more);
  }
  private hopIntoStore(pieces: number): void {
    pop(this.buttonWarehouse.node);
    const { node } = words(`+${pieces}`, 'number', { color: color.sun, size: 24, outline: { color: color.ink, width: 6 } });
    this.addChild(node).setPosition(this.buttonWarehouse.node.x + 30, this.buttonWarehouse.node.y + 20);
    tween(node)
      .to(0.9, { y: node.y + RISE, opacity: 0 })
      .call(() => node.destroy())
      .start();
  }

  onTouchButtonWarehouse(): void {
    if (this.fieldData) game.mgrDirector.openDialog('vFarmWorkerWarehouseDialog', { fieldId: this.fieldData.id });
  }
}
