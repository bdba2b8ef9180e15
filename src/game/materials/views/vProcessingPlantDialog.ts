import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { ease } from '@/engine/easing';
import { tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { Tray } from '@/kit/tray';
import { lookLike } from '@/kit/words';
import { game } from '@/zvframework/game';
import { MESSAGE } from '@/zvframework/MESSAGE';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { SOUND } from '@/zvframework/sounds';
import { randomFloat } from '@/zvframework/tools/random';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { dialog } from '@/zvframework/view/view';
import { PAGE } from '../mgrProcessingPlant';
import type prefab from './vProcessingPlantDialog.prefab';
import type { vProcessingPlantMaterialItem } from './vProcessingPlantMaterialItem';
import type { Recipe, vProcessingPlantMergeItem } from './vProcessingPlantMergeItem';

/** Cells at the end for recipes that come later. */
const UNDER_RESEARCH = 2;
const MIN_MATERIALS = 2;
/** Cells for materials that are always shown. */
const PLACES = 8;
/** Distance by which the doors of the machine open. */
const OPEN = 66;
const VIDEO = AD_EVENT_DB_ID.kvideo_free_unlock_merger_Item;

/** The machine of the processing plant, which makes a thing from up to four materials. */
export class vProcessingPlantDialog extends dialog<typeof prefab>() {
  readonly selectMaterialIds = [0, 0, 0, 0];
  selectMergeItemId = 0;
  private tray!: Tray;
  private bStatised = false;
  private bWorks = false;

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    this.tray = new Tray(this, this.selectMaterialIds, (place) => this.takeOut(place));
    this.nodeMaterialsList.setCells('vProcessingPlantMaterialItem', (item: vProcessingPlantMaterialItem, materialId: number) => {
      item.context.fOnClick = (id) => this.lay(id);
      item.fillData(materialId, this.selectMaterialIds);
    });
    this.nodeMergeItemList.setCells('vProcessingPlantMergeItem', (item: vProcessingPlantMergeItem, recipe: Recipe) => {
      Object.assign(item.context, {
        fOnClick: (id: number) => this.choose(id),
        fPutIn: (id: number) => this.putIn(id),
        fUnlock: (id: number) => game.mgrProcessingPlant.unlockMergeItem(id, false) && this.refreshPanelInfo(),
        fOffered: () => this.noteOffer(),
      });
      item.fillData(recipe, this.selectMergeItemId);
    });
    registerTouchHandler(this.nodeBg.node, () => this.hideSelectRecipe());
    this.nodeMouth.clip = { x: -68, y: -34, width: 136, height: 68 };
    this.nodeDoorLeft.x -= OPEN;
    this.nodeDoorRight.x += OPEN;
    this.fillLists();
    this.buttonManyMerge.node.active = false;
    MsgHandler.registerListeners(this, {
      [MESSAGE.MSG_AD_EVENT_SUCCESSD]: ({ adEventId }) => adEventId === VIDEO && this.refreshPanelInfo(),
    });
  }
  /** The label for pages, where other dialogs show money. */
  private get labelFramentAmount() {
    return this.labelMoney;
  }
  private noteOffer(): void {
    if (this.bStatised) return;
    this.bStatised = true;
    game.mgrSdk.statisVideoPointEvent(VIDEO, 1);
  }

  private fillLists(): void {
    const recipes = Object.values(cfg.get_processing_plant_merge_db_map());
    const used = new Set(recipes.flatMap(({ recipe }) => recipe.map(([material]) => material)));
    const materials = [...used].filter((id) => game.mgrBag.getItemAmount(id) >= 1);
    while (materials.length < PLACES) materials.push(0);
    this.nodeMaterialsList.setDatas(materials);
    const places = [...recipes.map(({ id }) => id), ...Array<number>(UNDER_RESEARCH).fill(0)];
    this.nodeMergeItemList.setDatas(places.map((itemId, index): Recipe => ({ itemId, index })));
    this.refreshPanelInfo();
  }
  private refreshPanelInfo(): void {
    this.nodeMaterialsList.refreshActiveCells();
    this.nodeMergeItemList.refreshActiveCells();
    this.labelFramentAmount.string = `x${game.mgrBag.getItemAmount(PAGE)}`;
    this.tray.refresh();
    lookLike(this.buttonMerge, this.tray.count < MIN_MATERIALS ? 'off' : 'main');
  }

  // ——— the materials

  private lay(materialId: number): void {
    if (this.bWorks) return;
    this.hideSelectRecipe();
    if (!this.tray.lay(materialId)) return;
    game.mgrSound.play(SOUND.brick);
    this.refreshPanelInfo();
  }
  private takeOut(place: number): void {
    if (this.bWorks) return;
    this.selectMaterialIds[place] = 0;
    this.hideSelectRecipe();
  }

  private hideSelectRecipe(): void {
    this.choose(0);
  }
  private choose(itemId: number): void {
    if (this.bWorks) return;
    this.selectMergeItemId = itemId;
    this.buttonManyMerge.node.active = false;
    this.refreshPanelInfo();
  }
  private putIn(itemId: number): void {
    const { mgrProcessingPlant: plant } = game;
    if (this.bWorks || !plant.isCanPutIn(itemId)) return;
    this.tray.fill(plant.piecesOf(itemId));
    this.buttonManyMerge.node.active = true;
    game.mgrSound.play(SOUND.brick);
    this.refreshPanelInfo();
  }

  // ——— the product

  onTouchButtonMerge(): void {
    this.merge(1);
  }
  onTouchButtonManyMerge(): void {
    this.merge(10);
  }
  /** Closes the doors, makes the thing, and opens them again. */
  private merge(count: number): void {
    if (this.bWorks || this.bClosing) return;
    this.bWorks = true;
    game.mgrSound.play(SOUND.lever);
    this.slide(OPEN);
    this.tray.hide();
    tween(this.nodeMachine)
      .delay(0.5)
      .call(() => {
        game.mgrSound.play(SOUND.sawWood);
        this.steam();
      })
      .delay(0.4)
      .to(0.13, { angle: -2 })
      .to(0.13, { angle: 0 })
      .to(0.1, { angle: -1 })
      .to(0.1, { angle: 0 })
      .call(() => this.slide(-OPEN))
      .delay(0.5)
      .call(() => this.finish(count))
      .start();
  }
  private slide(by: number): void {
    tween(this.nodeDoorLeft).by(0.25, { x: by }, ease.quadIn).start();
    tween(this.nodeDoorRight).by(0.25, { x: -by }, ease.quadIn).start();
  }
  private steam(): void {
    for (let i = 0; i < 6; i++) {
      const cloud = this.nodeSteam.addChild(picture('game/plant/smoke')).setPosition(randomFloat(-50, 50), 0);
      cloud.scale = 0.4;
      tween(cloud)
        .delay(i * 0.12)
        .to(0.8, { y: randomFloat(50, 100), scale: 1.1, opacity: 0 }, ease.quadOut)
        .removeSelf()
        .start();
    }
  }
  private finish(count: number): void {
    const { mgrProcessingPlant: plant, mgrSound } = game;
    const bMade = count === 1 ? plant.mergeMaterials(this.selectMaterialIds) : plant.repeatedlyMerge(this.selectMergeItemId, count);
    this.bWorks = false;
    if (!bMade) {
      this.keeper.say('它又给吐出来了。', 'sad');
      this.refreshPanelInfo();
      return;
    }
    mgrSound.play(SOUND.fineCut);
    this.keeper.say('还热着呢！', 'happy');
    this.tray.fill();
    if (count > 1) this.hideSelectRecipe();
    this.fillLists();
  }
}
