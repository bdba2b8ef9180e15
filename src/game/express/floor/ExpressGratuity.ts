/*
 * Gathers tips and pays them out on a click: a coin flies into the jar and counts when it lands,
 * and a click empties the jar and sends money flying to the panel's gold. The sum itself is kept
 * in game.mgrExpress, and the label is redrawn from there after a change. tryStart has to run
 * before clicks come in, since checkClick uses the controller stored there.
 */
import { Component } from '@/engine/component';
import type { Point } from '@/engine/geometry';
import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import type { Touch } from '@/engine/touch';
import { tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { ExpressStaffSkillId } from '../kinds';
import type { ExpressGameCtl } from './ExpressGameCtl';

const MONEY = '2d/ui/_common/money';

/** The jar for tips. */
export class ExpressGratuity extends Component {
  nodeClickArea!: Node;
  labelCount!: Label;
  private gameCtl!: ExpressGameCtl;

  tryStart(gameCtl: ExpressGameCtl): void {
    this.gameCtl = gameCtl;
    this.refreshShow();
    MsgHandler.registerListeners(this, { MSG_EXPRESS_STAFF_TRAIN_SUC: this.refreshShow });
  }
  tryUpdate(_dt: number): void {}

  /** Shows the jar if an employee can earn tips, or if there are tips in it. */
  private refreshShow(): void {
    const smiles = game.mgrExpress.getAllStaffInfos().some(({ skill2Id }) => skill2Id === ExpressStaffSkillId.skill2Gratuity);
    // Tips left over keep the jar visible even without an employee of that skill, so they can
    // still be collected.
    this.node.active = smiles || game.mgrExpress.getGratuity() > 0;
    this.refreshCount();
  }
  refreshCount(): void {
    this.labelCount.string = String(Math.floor(game.mgrExpress.getGratuity()));
  }

  addGratuity(from: Point): void {
    const coin = this.nodeClickArea.addChild(picture('icon/coin', { width: 30, height: 30 }));
    coin.position = this.nodeClickArea.toLocal(from);
    tween(coin)
      .parallel(tween(coin).to(0.5, { scale: 0.3 }), tween(coin).jump(0.5, { x: 0, y: 0 }, 50))
      .call(() => {
        // The tip is booked only when the coin lands after 0.5 seconds, so the label doesn't run
        // ahead of the animation.
        game.mgrExpress.addGratuity(1);
        this.refreshCount();
      })
      .removeSelf()
      .start();
  }

  checkClick(touch: Touch): boolean {
    if (!this.node.active || !this.nodeClickArea.hitTest(touch.getLocation())) return false;
    // A hit on an empty jar still returns true, but nothing is paid and no effect starts.
    if (game.mgrExpress.getGratuity() <= 0) return true;
    game.mgrExpress.takeGratuity();
    this.refreshCount();
    const { panel } = this.gameCtl;
    const arrive = () => panel.isValid && panel.refreshGold();
    game.mgrTip.showItemBoomTo(MONEY, 38, 30, this.nodeClickArea.toWorld(), panel.getNodeGold().toWorld(), 10, arrive, true);
    return true;
  }
}
