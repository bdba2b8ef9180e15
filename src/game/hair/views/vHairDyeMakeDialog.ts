/*
 * Runs the mixing of dyes and the unlocking of recipes. Ingredients reach the tray one by one from
 * the list or all at once from a known recipe, and both ways end in `trayChanged`, which updates
 * the amounts left and the mix button. A mix locks the room, plays the flight and the shaking on
 * timers, and only then asks mgrHaircut for the result in `pour`. The recipe card depends on
 * `selectHairDyeId`, where 0 means that it is closed.
 */
import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { ease } from '@/engine/easing';
import type { Sprite } from '@/engine/sprite';
import { tween } from '@/engine/tween';
import { picture, show } from '@/kit/build';
import { purseText } from '@/kit/purse';
import { Tray } from '@/kit/tray';
import { lookLike } from '@/kit/words';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { VideoSeen } from '@/zvframework/messages';
import { Timer } from '@/zvframework/Timer';
import type { DialogContext } from '@/zvframework/view/DialogBase';
import { dialog } from '@/zvframework/view/view';
import { UNSPEAKABLE } from '../books';
import { openSalon } from '../salon';
import type prefab from './vHairDyeMakeDialog.prefab';
import type { vHairDyeMaterialItem } from './vHairDyeMaterialItem';
import type { vHairDyeRecipeItem } from './vHairDyeRecipeItem';

/**
 * Counted from 1 like the node names, so place n is `selectMaterialIds[n - 1]`.
 */
const SLOTS = [1, 2, 3, 4] as const;
/** Fewest ingredients of a mix. */
const MIN_INGREDIENTS = 2;
const VIDEO = AD_EVENT_DB_ID.kvideo_free_unlock_hair_dye;
/** Seconds. `FLIGHT`: the ingredients fly into the shaker. `SHAKE`: the barber shakes it. */
const [FLIGHT, SHAKE] = [0.3, 3];
/** Height of the shaker in 托尼老师's hands. */
const SHAKER_HEIGHT = 200;

/** Mixes two to four ingredients into a dye. */
export class vHairDyeMakeDialog extends dialog<typeof prefab>() {
  /**
   * What lies in each place of the tray; 0 is an empty place. The Tray receives this array once,
   * so change its entries and don't replace it.
   */
  readonly selectMaterialIds = [0, 0, 0, 0];
  selectHairDyeId = 0;
  private tray!: Tray;
  /**
   * Whether the offer of a video has been reported; once per opening is enough.
   */
  private bStatised = false;

  /** Opens without the entrance animation, because the room is the same as before. */
  constructor(context: DialogContext = {}) {
    // `bImmediately` comes after the spread so that it wins over the caller's context.
    super({ ...context, bImmediately: true });
  }

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    const bAny = game.mgrHaircut.getHairDyeMaterialIds().some((id) => game.mgrBag.getItemAmount(id) > 0);
    openSalon(this, bAny ? '随便放，我都接得住。' : '料得自备。点一样，我告诉你哪儿有。');
    // `openSalon` leaves the barber cutting hair, but here he waits for ingredients.
    this.figureTony.show('NPCTony', 'idle');
    MsgHandler.registerListeners(this, {
      MSG_AD_EVENT_SUCCESSD: ({ adEventId, userData }: VideoSeen<{ itemId?: number }>) => {
        // Other videos send this message too, so the event's id is compared. The dye comes from
        // the message and not from the present choice, which may have changed while the video ran.
        if (adEventId === VIDEO && userData?.itemId && game.mgrHaircut.unlockHairDye(userData.itemId, true)) this.refresh();
      },
    });
    // Has to exist before the first `refresh`, which draws it through `showTray`.
    this.tray = new Tray(this, this.selectMaterialIds, (place) => this.takeOut(place));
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
    // Ten times a second, so the fragments and the money follow every change without a message for
    // it.
    Timer.callLoop(0.1, () => this.showAmounts(), this);
  }
  private showAmounts(): void {
    this.labelFramentAmount.string = String(game.mgrBag.getItemAmount(ItemConst.ITEM_ID_HAIR_DYE_FRAGMENT));
    this.labelMoney.string = purseText();
  }
  /** Ingredients in the bag come first. */
  private refresh(): void {
    const { mgrHaircut, mgrBag } = game;
    // The comparison knows only "in the bag" and "not in the bag": if just `a` is there it gives 0
    // - 1 = -1 and `a` goes first. Sorting is stable, so the order within both groups stays.
    const ids = mgrHaircut.getHairDyeMaterialIds().sort((a, b) => Number(mgrBag.getItemAmount(b) > 0) - Number(mgrBag.getItemAmount(a) > 0));
    this.materialList.setDatas(ids);
    this.recipeList.setDatas(mgrHaircut.getAllHairDye(false, true));
    this.showTray();
    this.showDetail();
  }

  // ——— the tray

  private putIn(itemId: number): void {
    this.hideDetail();
    if (this.tray.lay(itemId)) this.trayChanged();
  }
  private takeOut(place: number): void {
    this.hideDetail();
    // The other ingredients keep their places: taking out place 0 of [a, b, 0, 0] leaves [0, b, 0,
    // 0].
    this.selectMaterialIds[place] = 0;
    this.trayChanged();
  }
  private trayChanged(): void {
    // The list's ids are the same; only the amounts left have changed.
    this.materialList.refreshActiveCells();
    this.showTray();
  }
  private showTray(): void {
    this.tray.refresh();
    // One ingredient leaves the button off, two turn it on.
    lookLike(this.buttonMake, this.tray.count < MIN_INGREDIENTS ? 'off' : 'main');
  }

  // ——— the shaker

  onTouchButtonMake(): void {
    const bMay = game.mgrHaircut.isCanMakeHairDye(this.selectMaterialIds);
    this.hideDetail();
    // The active `nodeBlock` also serves as the mark that a mix is under way, so a second tap
    // can't start another one.
    if (!bMay || this.nodeBlock.node.active) return;
    this.nodeBlock.node.active = true;
    // Must come before the tray is hidden, since `throwIn` takes the picture and the position from
    // the icons lying there.
    for (const n of SLOTS) if (this.selectMaterialIds[n - 1]) this.throwIn(this[`icon${n}`]);
    this.tray.hide();
    this.labelTony.string = '相信我！';
    // The barber starts to shake at 0.3 seconds, when the ingredients arrive, and `pour` follows
    // at 3.3.
    Timer.callLater(FLIGHT, () => this.figureTony.show('NPCTony', 'tiaose'), this);
    Timer.callLater(FLIGHT + SHAKE, () => this.pour(), this);
  }
  private throwIn({ node, spriteFrame }: Sprite): void {
    // The icon, the barber and the flying copy have different parents, so positions go through
    // world coordinates into those of `nodeFlight`.
    const { x, y } = this.nodeFlight.toLocal(node.toWorld());
    const thing = this.nodeFlight.addChild(picture(spriteFrame?.path ?? '', { width: 46, height: 46 })).setPosition(x, y);
    const to = this.nodeFlight.toLocal(this.figureTony.node.toWorld());
    tween(thing)
      .to(FLIGHT, { x: to.x, y: to.y + SHAKER_HEIGHT, scale: 0.5 }, ease.quadOut)
      .removeSelf()
      .start();
  }
  private pour(): void {
    this.figureTony.show('NPCTony', 'idle');
    this.labelTony.string = '……看，我说什么来着。';
    // The ingredients are handed over only now, after the animation, so the array must stay
    // unchanged until then. The redraw below runs even if the mix is refused, because the tray was
    // hidden at the start.
    if (game.mgrHaircut.makeHairDye(this.selectMaterialIds)) this.tray.fill();
    this.refresh();
    // Unlocked last, when the lists and the tray show the new state.
    this.nodeBlock.node.active = false;
  }

  // ——— recipes

  private chooseRecipe(dyeId: number): void {
    // Refused before the choice changes, so a recipe that is already open stays open.
    if (dyeId === UNSPEAKABLE) {
      game.mgrTip.showMsgTip('当前染料不可制作');
      return;
    }
    this.selectHairDyeId = dyeId;
    this.recipeList.refreshActiveCells();
    this.showDetail();
  }
  private hideDetail(): void {
    // Spares redrawing the recipes at every touch while no card is open.
    if (!this.selectHairDyeId) return;
    this.selectHairDyeId = 0;
    this.recipeList.refreshActiveCells();
    this.showDetail();
  }
  private showDetail(): void {
    const { mgrHaircut, mgrAd, mgrSdk } = game;
    // An id of 0 finds no row, which is how `hideDetail` closes the card.
    const row = cfg.get_hair_dye_db(this.selectHairDyeId);
    this.nodeDetail.active = row !== undefined;
    if (!row) return;
    const bKnown = mgrHaircut.isHairDyeUnlock(row.id);
    for (const n of SLOTS) {
      // A recipe may have fewer than four ingredients. With three, place 4 falls back to item 0,
      // finds no icon and is hidden. An unknown recipe thus shows how many ingredients it takes,
      // but only as question marks.
      const icon = cfg.get_item_template_db(row.recipe[n - 1] ?? 0)?.icon;
      const sprite = this[`spriteRecipe${n}`];
      this[`nodeMaterial${n}`].active = icon !== undefined;
      this[`nodeNone${n}`].active = !bKnown;
      sprite.node.active = bKnown;
      if (icon && bKnown) show(sprite, icon);
    }
    this.buttonPut.node.active = bKnown;
    this.nodeLocked.active = !bKnown;
    if (bKnown) return;
    this.labelNeedFragmentNum.string = `x${row.needFragmenteNum}`;
    // The video is offered only if the player can't unlock the recipe otherwise and a video can be
    // started. In all other cases the ordinary button shows, even when the fragments don't
    // suffice.
    const bVideo = !mgrHaircut.isCanUnlockHairDye(row.id) && mgrAd.preCheckCanTriggerAdEvent(VIDEO);
    this.buttonUnlock.node.active = !bVideo;
    this.buttonAdUnlock.node.active = bVideo;
    if (bVideo && !this.bStatised) {
      this.bStatised = true;
      mgrSdk.statisVideoPointEvent(VIDEO, 1);
    }
  }
  onTouchButtonBg(): void {
    this.hideDetail();
  }
  onTouchButtonPut(): void {
    const recipe = cfg.get_hair_dye_db(this.selectHairDyeId)?.recipe;
    if (!recipe || !game.mgrHaircut.isCanPutIn(this.selectHairDyeId)) return;
    // The places are filled first, because `trayChanged` counts them. The card stays open, unlike
    // after a tap on a single ingredient.
    this.tray.fill(recipe);
    this.trayChanged();
  }
  onTouchButtonUnlock(): void {
    if (game.mgrHaircut.unlockHairDye(this.selectHairDyeId)) this.refresh();
  }
  onTouchButtonAdUnlock(): void {
    // Nothing is unlocked here. The item's id travels with the video and comes back as `userData`
    // to the listener in `onResourceLoaded`.
    game.mgrAd.triggerAdEvent(VIDEO, { itemId: this.selectHairDyeId }, true);
  }
}
