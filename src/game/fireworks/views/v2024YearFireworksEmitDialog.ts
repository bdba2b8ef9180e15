/*
 * Runs the rack dialog around a single list, `chosen`, whose order is the order of the tubes.
 * Tapping a card or a slot changes that list, and `refresh` then redraws slots, cards, buttons and
 * the hint from it. Nothing leaves the bag here while the player is choosing; the whole list goes
 * to the manager's `launchRack` when the player lights it.
 */
import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import type { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { lookLike } from '@/kit/words';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './v2024YearFireworksEmitDialog.prefab';
import type { v2024YearFireworksEmitItem1 } from './v2024YearFireworksEmitItem1';
import { v2024YearFireworksEmitItem2 } from './v2024YearFireworksEmitItem2';

const THROWN = 1;

/** Lets the player set up to six fireworks into the rack, in an order of their choice. */
export class v2024YearFireworksEmitDialog extends dialog<typeof prefab>() {
  private readonly chosen: number[] = [];
  private slots: v2024YearFireworksEmitItem2[] = [];
  private humming: Node | null = null;

  private get tubes(): Node[] {
    return [this.nodeTube1, this.nodeTube2, this.nodeTube3, this.nodeTube4, this.nodeTube5, this.nodeTube6];
  }

  override onResourceLoaded(): void {
    // The slots take over the x of their tubes, which fits because `nodeSlots` stands at x 0 like
    // the rack.
    this.slots = this.tubes.map(({ x }) => {
      const slot = new v2024YearFireworksEmitItem2({ fOnClick: (index) => this.takeOut(index) });
      this.nodeSlots.addChild(slot).setPosition(x, 0);
      return slot;
    });
    this.nodeList.setCells('v2024YearFireworksEmitItem1', (cell: v2024YearFireworksEmitItem1, itemId: number) => {
      cell.context.fOnClick = (id) => this.putIn(id);
      cell.fillData(itemId, this.leftOf(itemId));
    });
    const rows = Object.values(cfg.get_year2024_fireworks_db_map());
    // Sparklers and secret fireworks are of other types and never reach the list.
    const ids = rows.filter(({ id, type }) => type === THROWN && game.mgrBag.getItemAmount(id) > 0).map(({ id }) => id);
    this.nodeList.setDatas(ids);
    this.nodeHaveItem.active = ids.length > 0;
    this.nodeNoItem.active = ids.length === 0;
    this.refresh();
  }
  /**
   * What the bag holds minus what already stands in the rack: with 6 in the bag and 2 chosen, 4
   * are left.
   */
  private leftOf(itemId: number): number {
    return game.mgrBag.getItemAmount(itemId) - this.chosen.filter((id) => id === itemId).length;
  }

  private putIn(itemId: number): void {
    // Cards of used-up fireworks are only dimmed and still report taps, so the amount is checked
    // here.
    if (this.leftOf(itemId) < 1) return;
    if (this.chosen.length >= this.slots.length) {
      game.mgrTip.showMsgTip('六根管子都满了');
      return;
    }
    this.chosen.push(itemId);
    this.refresh();
  }
  /** Takes a firework out; those behind it move up. */
  private takeOut(index: number): void {
    this.chosen.splice(index, 1);
    this.refresh();
  }
  private refresh(): void {
    // Goes through all slots, not just the filled ones, so that a tube that has become empty is
    // cleared.
    for (const [i, slot] of this.slots.entries()) slot.fillData(i, this.chosen[i]);
    this.nodeList.refreshActiveCells();
    this.buttonClear.node.opacity = this.chosen.length > 0 ? 255 : 130;
    lookLike(this.buttonLaunch, this.chosen.length > 0 ? 'main' : 'off');
    // The tube that shakes is the next empty one. With six chosen there is no such tube, and the
    // hint is off even if the order fits.
    this.hum(game.mgrNewYear2024.isRightBeginning(this.chosen) ? (this.tubes[this.chosen.length] ?? null) : null);
  }
  /** Shakes this tube, as a hint that the chosen fireworks begin a secret order. Null: no hint. */
  private hum(tube: Node | null): void {
    // The old tween repeats forever, so it has to be stopped before the angle is reset. Otherwise
    // it would go on tilting the tube, and each refresh would add another one.
    if (this.humming) {
      stopTweens(this.humming);
      this.humming.angle = 0;
    }
    this.humming = tube;
    this.labelHum.node.active = tube !== null;
    if (!tube) return;
    this.labelHum.node.x = tube.x;
    tween(tube)
      .to(0.05, { angle: 2.2 }, ease.sineInOut)
      .to(0.1, { angle: -2.2 }, ease.sineInOut)
      .to(0.05, { angle: 0 }, ease.sineInOut)
      .repeat()
      .start();
  }

  onTouchButtonClear(): void {
    // Empties the list in place, since the field is readonly.
    this.chosen.length = 0;
    this.refresh();
  }
  onTouchButtonLaunch(): void {
    // A tap while the dialog is closing must not launch a second time.
    if (this.bClosing) return;
    if (this.chosen.length === 0) game.mgrTip.showMsgTip('先放一支进去，火柴等着呢');
    else if (game.mgrNewYear2024.launchRack(this.chosen)) this.closeDialog();
    else game.mgrTip.showMsgTip('等一下再放吧');
  }
}
