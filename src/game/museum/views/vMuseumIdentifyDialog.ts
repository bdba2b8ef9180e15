/*
 * Lets the player choose a kind of lump and identify one or ten of them. The museum manager
 * returns the relics at once, but they are held back while the magnifier moves, then added to the
 * list on the right and shown in a result dialog. bIdentifyIng stays on from the start until that
 * result dialog closes, and blocks both a new selection and a second run. A selected id of 0 means
 * that no lump is chosen.
 */
import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import { stopTweens, tween } from '@/engine/tween';
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { Timer } from '@/zvframework/Timer';
import { randomOne } from '@/zvframework/tools/random';
import { dialog } from '@/zvframework/view/view';
import type { Grade } from '../rows';
import type { vMuseumIdentify } from './vMuseumIdentify';
import type prefab from './vMuseumIdentifyDialog.prefab';
import type { vMuseumIdentifyOut } from './vMuseumIdentifyOut';

/** The effect that shines through the mud, by grade. */
const lights: Record<Grade, string> = { 1: 'D_green_01', 2: 'D_blue_01', 3: 'G_orange_01', 4: 'G_Red_01' };
/**
 * Seconds the speech bubble takes to grow to full size.
 */
const POP = 0.3;
/** Seconds for which the magnifier moves. */
const MAGNIFIER_TIME = 2;
const TEN = 10;
const invites = ['泥先别擦，泥也是老的。', '放这儿，轻点。它刚醒。', '慢慢看，它们不赶时间。', '嘘，收音机说到要紧处了……好，来。'];
const BUSY = '正在鉴定中';
const CHOOSE = '先挑一块，左边的都醒着。';
/** The keeper's words to a player without lumps of mud. */
const BELOW = '泥块都在展厅底下，等人去叫醒。';

/** Identifies lumps of mud at the museum's desk. */
export class vMuseumIdentifyDialog extends dialog<typeof prefab>() {
  private _curItemId = 0;
  /**
   * Grows with each run and is never emptied, so the list shows everything found since this dialog
   * was created.
   */
  private readonly _outItems: number[] = [];
  private bIdentifyIng = false;

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    this.nodeList.setCells('vMuseumIdentify', (cell: vMuseumIdentify, itemId: number) => {
      cell.context.fOnClick = (clicked) => this.onClickItem(clicked);
      cell.fillData(itemId, this._curItemId);
    });
    this.nodeListOut.setCells('vMuseumIdentifyOut', (cell: vMuseumIdentifyOut, itemId: number) => cell.fillData(itemId));
    this.nodeList.setDatas(Object.values(cfg.get_museum_unknown_relic_db_map()).map(({ id }) => id));
    this.nodeSpineGlass.active = false;
    this.refreshOut();
    this.refreshItem();
    this.popBubble();
  }
  private popBubble(says = randomOne(invites)!): void {
    const bBrought = Object.values(cfg.get_museum_unknown_relic_db_map()).some(({ id }) => game.mgrBag.getItemAmount(id) > 0);
    // Without any lump in the bag, the words passed in are replaced by BELOW, even a request to
    // choose one.
    this.labelBubble.string = bBrought ? says : BELOW;
    this.nodeBubble.active = true;
    // Starting from 0 makes the bubble pop up again even if it was already visible.
    this.nodeBubble.scale = 0;
    tween(this.nodeBubble).to(POP, { scale: 1 }, ease.backOut).start();
  }
  private refreshOut(): void {
    this.nodeListOut.setDatas(this._outItems);
  }
  private refreshItem(): void {
    const row = cfg.get_museum_unknown_relic_db(this._curItemId);
    this.nodeItem.active = row !== undefined;
    if (!row) return;
    this.spriteIcon.loadSpriteFrame(row.bigIcon);
    // The light follows the grade of the lump: a relicQuality of 3 loads G_orange_01.
    show(this.nodeSpineLight, `game/museum/${lights[row.relicQuality]}`);
  }
  override update(dt: number): void {
    // The light node may not exist before the resources are loaded. Scaling by dt keeps the
    // turning speed independent of the frame rate: half a second adds 12.
    if (this.isResourceLoaded()) this.nodeSpineLight.node.angle += 24 * dt;
  }
  private setIdentifying(on: boolean): void {
    this.bIdentifyIng = on;
    // The buttons are hidden during a run, and the list stays clickable but answers with BUSY.
    this.buttonOne.node.active = this.buttonAll.node.active = !on;
  }

  private onClickItem(itemId: number): void {
    if (this.bIdentifyIng) {
      game.mgrTip.showMsgTip(BUSY);
      return;
    }
    // A click on the selected kind falls through to a plain redraw.
    if (itemId !== 0 && itemId !== this._curItemId) {
      const bHeld = game.mgrBag.getItemAmount(itemId) > 0;
      // Clicking a kind with none in the bag also drops the earlier selection, so the desk is
      // cleared.
      this._curItemId = bHeld ? itemId : 0;
      if (!bHeld) game.mgrTip.showMsgTip(`暂无 ${cfg.get_museum_unknown_relic_db(itemId)!.name}`);
    }
    this.nodeList.refreshActiveCells();
    this.refreshItem();
  }

  private identify(count: number): void {
    const { mgrBag, mgrMuseum, mgrTip } = game;
    if (this.bIdentifyIng) {
      mgrTip.showMsgTip(BUSY);
      return;
    }
    // Only asks for a choice and does not return; the amount check on the next line ends the call.
    if (!this._curItemId) this.popBubble(CHOOSE);
    if (mgrBag.getItemAmount(this._curItemId) <= 0) return;
    this.setIdentifying(true);
    // The outcome is settled here, before the animation, so the bag may already differ from what
    // the list shows for the next two seconds.
    const found = mgrMuseum.doIdentifyUnknownRelic(this._curItemId, count, true);
    // Nothing was identified, so the buttons come back at once; no result dialog will open to do
    // it later.
    if (found.length === 0) {
      this.setIdentifying(false);
      return;
    }
    this.nodeBubble.active = false;
    this.look();
    Timer.callLater(
      MAGNIFIER_TIME,
      () => {
        // Stops any movement left over, so that the hidden magnifier is not still being moved when
        // the next run places it.
        stopTweens(this.nodeSpineGlass);
        this.nodeSpineGlass.active = false;
        this._outItems.push(...found);
        this.finish(found);
      },
      this,
    );
  }
  /** Moves the magnifier round in circles. */
  private look(): void {
    const glass = this.nodeSpineGlass;
    // The path is measured from nodeItem, so the magnifier follows if the layout moves the lump.
    const { x, y } = this.nodeItem;
    const to = (dx: number, dy: number) => ({ x: x + dx, y: y + dy });
    glass.active = true;
    glass.setPosition(x - 40, y);
    // Four legs of 2 / 4 = 0.5 seconds fill exactly the delay before the results appear.
    tween(glass)
      .to(MAGNIFIER_TIME / 4, to(0, 34), ease.sineInOut)
      .to(MAGNIFIER_TIME / 4, to(40, 0), ease.sineInOut)
      .to(MAGNIFIER_TIME / 4, to(0, -30), ease.sineInOut)
      .to(MAGNIFIER_TIME / 4, to(0, 0), ease.backOut)
      .start();
  }
  private finish(items: readonly number[]): void {
    // The last lump of this kind may have been used; clearing the id first lets the redraws below
    // remove its mark and empty the desk.
    if (game.mgrBag.getItemAmount(this._curItemId) <= 0) this._curItemId = 0;
    this.nodeList.refreshActiveCells();
    this.refreshItem();
    this.refreshOut();
    game.mgrDirector.openDialog('vMuseumIdentifyResultDialog', {
      items,
      fOnDialogClose: () => {
        // The museum dialog may be gone by the time the result is closed, and its nodes must not
        // be touched then.
        if (!this.isValid) return;
        this.setIdentifying(false);
        this.popBubble();
      },
    });
  }

  onTouchButtonOne(): void {
    this.identify(1);
  }
  onTouchButtonAll(): void {
    this.identify(TEN);
  }
}
