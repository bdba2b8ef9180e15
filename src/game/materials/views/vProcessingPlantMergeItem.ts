/*
 * Fills a recipe card from the tables and the player's progress, and reports taps to its owner.
 * Filling keeps the item's id first, then shows the materials and, on a chosen card, the buttons;
 * these steps and the later taps read that kept id. An id without an item turns the card into a
 * placeholder, kept as 0, which answers a tap with a tip. Learning by video goes straight to the
 * ad manager instead of a callback.
 */
import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { color } from '@/kit/style';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vProcessingPlantMergeItem.prefab';

export interface Recipe {
  /** 0: a recipe to come. */
  itemId: number;
  /** Its place in the list, from 0. */
  index: number;
}
interface Taps {
  fOnClick?(itemId: number): void;
  fPutIn?(itemId: number): void;
  fUnlock?(itemId: number): void;
  /** Called when a video is offered. */
  fOffered?(): void;
}
/**
 * The literal numbers let the compiler check node names built from them, such as `nodeMaterial1`.
 */
const PIECES = [1, 2, 3, 4] as const;
/** Height of the materials on the card. */
const [BESIDE_BUTTON, ALONE] = [-4, -30] as const;
const VIDEO = AD_EVENT_DB_ID.kvideo_free_unlock_merger_Item;

/** A recipe: unknown, known, or still to come. */
export class vProcessingPlantMergeItem extends view<typeof prefab, Taps>() {
  private itemId = 0;

  @requireResourceLoaded
  fillData({ itemId, index }: Recipe, selectedId: number): void {
    const item = cfg.get_item_template_db(itemId);
    // A placeholder is not chosen even if both ids are 0, so it gets no pin and no buttons.
    const bChosen = item !== undefined && itemId === selectedId;
    this.itemId = item ? itemId : 0;
    this.nodeNull.active = !item;
    this.spriteIcon.node.active = item !== undefined;
    this.nodeLock.active = item !== undefined && !game.mgrProcessingPlant.isMergeItemUnlock(itemId);
    this.nodeSelect.active = bChosen;
    // The pin, not always in the same place.
    this.sprite.x = index % 2 === 0 ? -13 : 6;
    this.nodeDetail.active = bChosen;
    this.nodeMaterials.active = item !== undefined;
    // The button is 44 high around -52, so it reaches up to -30. Materials around -4 end at -26
    // and stay clear of it; without a button they move down into its place.
    this.nodeMaterials.y = bChosen ? BESIDE_BUTTON : ALONE;
    this.labelName.string = item?.name ?? '暂无材料';
    if (item) this.spriteIcon.loadSpriteFrameAdaptDouble(item.icon);
    this.showRecipe();
    if (bChosen) this.showWay();
  }
  private showRecipe(): void {
    const row = cfg.get_processing_plant_merge_db(this.itemId);
    if (!row) return;
    const bKnown = game.mgrProcessingPlant.isMergeItemUnlock(this.itemId);
    for (const n of PIECES) {
      // A pair of item id and amount. With two materials in the recipe, pieces 3 and 4 get
      // undefined and are hidden.
      const material = row.recipe[n - 1];
      this[`nodeMaterial${n}`].active = material !== undefined;
      this[`none${n}`].active = !bKnown;
      this[`icon${n}`].node.active = bKnown;
      this[`label${n}`].string = bKnown && material ? `x${material[1]}` : '';
      if (!bKnown || !material) continue;
      this[`icon${n}`].loadSpriteFrameAdaptDouble(cfg.get_item_template_db(material[0])!.icon);
      // Having exactly the needed amount counts as enough.
      this[`label${n}`].node.color = game.mgrBag.getItemAmount(material[0]) >= material[1] ? color.leafDark : color.ink2;
    }
  }
  /** Shows the button for using the recipe, or the way to learn it. */
  private showWay(): void {
    const row = cfg.get_processing_plant_merge_db(this.itemId);
    if (!row) return;
    const { mgrAd, mgrProcessingPlant: plant } = game;
    const bKnown = plant.isMergeItemUnlock(this.itemId);
    this.buttonPut.node.active = bKnown;
    this.nodeLocked.active = !bKnown;
    if (bKnown) return;
    this.labelNeedFragmentNum.string = `x${row.needFragmenteNum}`;
    // The video is the second choice: it replaces the plain button only if the recipe can't be
    // unlocked directly and the ad check passes.
    const bVideo = !plant.isCanUnlockMergeItem(this.itemId) && mgrAd.preCheckCanTriggerAdEvent(VIDEO);
    this.buttonUnlock.node.active = !bVideo;
    this.buttonAdUnlock.node.active = bVideo;
    if (bVideo) this.context.fOffered?.();
  }

  onTouchNodeBg(): void {
    if (this.itemId) this.context.fOnClick?.(this.itemId);
    else game.mgrTip.showMsgTip('配方研制中');
  }
  onTouchButtonPut(): void {
    this.context.fPutIn?.(this.itemId);
  }
  onTouchButtonUnlock(): void {
    this.context.fUnlock?.(this.itemId);
  }
  onTouchButtonAdUnlock(): void {
    game.mgrAd.triggerAdEvent(VIDEO, { itemId: this.itemId }, true);
  }
}
