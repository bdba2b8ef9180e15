import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { ease } from '@/engine/easing';
import type { Node } from '@/engine/node';
import type { Sprite } from '@/engine/sprite';
import type { Touch } from '@/engine/touch';
import { tween } from '@/engine/tween';
import { picture, show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { Timer } from '@/zvframework/Timer';
import { formatNumToStr } from '@/zvframework/tools/texts';
import type { DialogContext } from '@/zvframework/view/DialogBase';
import { dialog } from '@/zvframework/view/view';
import { openSalon } from '../salon';
import type prefab from './vHairDyeMakeDialog.prefab';
import type { vHairDyeMaterialItem } from './vHairDyeMaterialItem';
import type { vHairDyeRecipeItem } from './vHairDyeRecipeItem';

const SLOTS = [1, 2, 3, 4] as const;
const EMPTY = [0, 0, 0, 0] as const;
const LEAST_CELLS = 6;
const UNSPEAKABLE = 9407;
const VIDEO = AD_EVENT_DB_ID.kvideo_free_unlock_hair_dye;
/** Seconds in which things fly into the shaker, and in which it is shaken. */
const [FLIGHT, SHAKE] = [0.3, 3];
/** How high over his feet 托尼老师 holds it. */
const SHAKER = 200;

/** Two to four things, a shaker, and a man who says 相信我. */
export class vHairDyeMakeDialog extends dialog<typeof prefab>() {
  selectMaterialIds: number[] = [...EMPTY];
  selectHairDyeId = 0;
  private bStatised = false;

  /** The same room: only what lies on the shelves has changed. */
  constructor(context: DialogContext = {}) {
    super({ ...context, bImmediately: true });
  }

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    super.onResourceLoaded();
    openSalon(this, '随便放，我都接得住。');
    this.figureTony.show('NPCTony', 'idle');
    MsgHandler.registerListeners(this, {
      MSG_AD_EVENT_SUCCESSD: ({ adEventId, userData }: { adEventId: string; userData?: { itemId?: number } }) => {
        if (adEventId === VIDEO && userData?.itemId && game.mgrHaircut.unlockHairDye(userData.itemId, true)) this.refresh();
      },
    });
    this.materialList.setCells('vHairDyeMaterialItem', (cell: vHairDyeMaterialItem, itemId: number) => {
      cell.context.fOnClick = (id) => this.putIn(id);
      cell.fillData(itemId, this.selectMaterialIds);
    });
    this.recipeList.setCells('vHairDyeRecipeItem', (cell: vHairDyeRecipeItem, dyeId: number) => {
      cell.context.fOnClick = (id) => this.chooseRecipe(id);
      cell.fillData(dyeId, this.selectHairDyeId);
    });
    this.refresh();
    this.showAmounts();
    Timer.callLoop(0.1, () => this.showAmounts(), this);
  }
  private showAmounts(): void {
    this.labelFramentAmount.string = String(game.mgrBag.getItemAmount(ItemConst.ITEM_ID_HAIR_DYE_FRAGMENT));
    this.labelMoney.string = formatNumToStr(game.mgrBag.getItemAmount(ItemConst.ITEM_ID_GOLD));
  }
  /** What is in the bag comes first. */
  private refresh(): void {
    const { mgrHaircut, mgrBag } = game;
    const ids = mgrHaircut.getHairDyeMaterialIds().sort((a, b) => Number(mgrBag.getItemAmount(b) > 0) - Number(mgrBag.getItemAmount(a) > 0));
    this.materialList.setDatas([...ids, ...Array.from({ length: Math.max(0, LEAST_CELLS - ids.length) }, () => 0)]);
    this.recipeList.setDatas(mgrHaircut.getAllHairDye(false, true));
    this.showSlots();
    this.showDetail();
  }
  private field<T>(name: string): T {
    return Reflect.get(this, name) as T;
  }
  private showSlots(): void {
    for (const n of SLOTS) {
      const icon = cfg.get_item_template_db(this.selectMaterialIds[n - 1]!)?.icon;
      const sprite = this.field<Sprite>(`spriteMaterial${n}`);
      sprite.node.active = icon !== undefined;
      this.field<Node>(`nodeDelete${n}`).active = icon !== undefined;
      if (icon) show(sprite, icon);
    }
  }

  // ——— the tray

  private putIn(itemId: number): void {
    this.hideDetail();
    const free = this.selectMaterialIds.indexOf(0);
    if (free < 0) {
      game.mgrTip.showMsgTip('最多添加4份制作材料!');
      return;
    }
    this.selectMaterialIds[free] = itemId;
    this.trayChanged();
  }
  private takeOut(touch: Touch, n: (typeof SLOTS)[number]): void {
    if (!touch.isClick()) return;
    this.hideDetail();
    this.selectMaterialIds[n - 1] = 0;
    this.trayChanged();
  }
  private trayChanged(): void {
    this.materialList.refreshActiveCells();
    this.showSlots();
  }
  onTouchButtonMaterial1(touch: Touch): void {
    this.takeOut(touch, 1);
  }
  onTouchButtonMaterial2(touch: Touch): void {
    this.takeOut(touch, 2);
  }
  onTouchButtonMaterial3(touch: Touch): void {
    this.takeOut(touch, 3);
  }
  onTouchButtonMaterial4(touch: Touch): void {
    this.takeOut(touch, 4);
  }

  // ——— the shaker

  onTouchButtonMake(touch: Touch): void {
    if (!touch.isClick()) return;
    const bMay = game.mgrHaircut.isCanMakeHairDye(this.selectMaterialIds);
    this.hideDetail();
    if (!bMay || this.nodeBlock.node.active) return;
    this.nodeBlock.node.active = true;
    for (const n of SLOTS) if (this.selectMaterialIds[n - 1]) this.throwIn(n);
    this.labelTony.string = '相信我！';
    Timer.callLater(FLIGHT, () => this.figureTony.show('NPCTony', 'tiaose'), this);
    Timer.callLater(FLIGHT + SHAKE, () => this.pour(), this);
  }
  private throwIn(n: (typeof SLOTS)[number]): void {
    const slot = this.field<Sprite>(`spriteMaterial${n}`);
    const { x, y } = this.nodeFlight.toLocal(slot.node.toWorld());
    const thing = this.nodeFlight.addChild(picture(slot.spriteFrame?.path ?? '', { width: 46, height: 46 })).setPosition(x, y);
    slot.node.active = false;
    this.field<Node>(`nodeDelete${n}`).active = false;
    const to = this.nodeFlight.toLocal(this.figureTony.node.toWorld());
    tween(thing)
      .to(FLIGHT, { x: to.x, y: to.y + SHAKER, scale: 0.5 }, ease.quadOut)
      .removeSelf()
      .start();
  }
  private pour(): void {
    this.figureTony.show('NPCTony', 'idle');
    this.labelTony.string = '……看，我说什么来着。';
    if (game.mgrHaircut.makeHairDye(this.selectMaterialIds)) this.selectMaterialIds = [...EMPTY];
    this.refresh();
    this.nodeBlock.node.active = false;
  }

  // ——— recipes

  private chooseRecipe(dyeId: number): void {
    if (dyeId === UNSPEAKABLE) {
      game.mgrTip.showMsgTip('当前染料不可制作');
      return;
    }
    this.selectHairDyeId = dyeId;
    this.recipeList.refreshActiveCells();
    this.showDetail();
  }
  private hideDetail(): void {
    if (!this.selectHairDyeId) return;
    this.selectHairDyeId = 0;
    this.recipeList.refreshActiveCells();
    this.showDetail();
  }
  private showDetail(): void {
    const { mgrHaircut, mgrAd, mgrSdk } = game;
    const row = cfg.get_hair_dye_db(this.selectHairDyeId);
    this.nodeDetail.active = row !== undefined;
    if (!row) return;
    const bKnown = mgrHaircut.isHairDyeUnlock(row.id);
    for (const n of SLOTS) {
      const icon = cfg.get_item_template_db(row.recipe[n - 1] ?? 0)?.icon;
      const sprite = this.field<Sprite>(`spriteRecipe${n}`);
      this.field<Node>(`nodeMaterial${n}`).active = icon !== undefined;
      this.field<Node>(`nodeNone${n}`).active = !bKnown;
      sprite.node.active = bKnown;
      if (icon && bKnown) show(sprite, icon);
    }
    this.buttonPut.node.active = bKnown;
    this.nodeLocked.active = !bKnown;
    if (bKnown) return;
    this.labelNeedFragmentNum.string = `x${row.needFragmenteNum}`;
    const bVideo = !mgrHaircut.isCanUnlockHairDye(row.id) && mgrAd.preCheckCanTriggerAdEvent(VIDEO);
    this.buttonUnlock.node.active = !bVideo;
    this.buttonAdUnlock.node.active = bVideo;
    if (bVideo && !this.bStatised) {
      this.bStatised = true;
      mgrSdk.statisVideoPointEvent(VIDEO, 1);
    }
  }
  onTouchButtonBg(touch: Touch): void {
    if (touch.isClick()) this.hideDetail();
  }
  onTouchButtonPut(touch: Touch): void {
    const recipe = cfg.get_hair_dye_db(this.selectHairDyeId)?.recipe;
    if (!touch.isClick() || !recipe || !game.mgrHaircut.isCanPutIn(this.selectHairDyeId)) return;
    this.selectMaterialIds = EMPTY.map((_, i) => recipe[i] ?? 0);
    this.trayChanged();
  }
  onTouchButtonUnlock(touch: Touch): void {
    if (touch.isClick() && game.mgrHaircut.unlockHairDye(this.selectHairDyeId)) this.refresh();
  }
  onTouchButtonAdUnlock(touch: Touch): void {
    if (touch.isClick()) game.mgrAd.triggerAdEvent(VIDEO, { itemId: this.selectHairDyeId }, true);
  }
}
