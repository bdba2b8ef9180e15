import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import { platform } from '@/engine/platform/platform';
import { stopTweens, tween } from '@/engine/tween';
import { BuildingBase } from '@/world/actors/BuildingBase';
import { looksLike } from '@/world/actors/MapPicture';
import { GameController } from '@/world/control/GameController';
import { isReached, reachFor } from '@/world/role/reachFor';
import { weakTip } from '@/world/work/weakTip';
import { game } from '@/zvframework/game';
import { meet } from '@/zvframework/leadTo';
import { MESSAGE } from '@/zvframework/MESSAGE';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { two } from '@/zvframework/tools/texts';

const place = { interactiveDisX: 80, interactiveDisY: 70, titleOffsetX: 0, titleOffsetY: 120 };

/** A tree that can be shaken a few times a day. */
class InteractiveTree extends BuildingBase {
  /** A place in front of the trunk, to one side of it. */
  private get foot(): Point {
    return { x: this.x + (platform.random() < 0.5 ? -1 : 1) * (24 + 20 * platform.random()), y: this.y - 14 };
  }

  override updateInSight(): void {
    const { mgrTrees } = game;
    mgrTrees.tryGenerateMushroom(this.id, this.foot);
    // No sign while the player shakes the tree, or if nothing is left in it today.
    const bEmpty = !mgrTrees.isTreeCouldShake(this.id) && !mgrTrees.wantedByTask(this.id);
    if (isReached(this) || bEmpty) this.hideInteractiveTitle();
    else this.showSpecialInteractiveTitle({ label: '摇一摇', kind: 'take', deed: 'deciduous-tree', place, onClick: () => this.shake() });
  }

  private shake(): void {
    const weak = weakTip();
    if (weak) game.mgrTip.showMsgTip(weak);
    else if (reachFor(this, () => this.drop(), 'use')) {
      // The player has arrived: a task that led them here now leads to what falls.
      meet(this.interactiveName);
      this.sway();
    }
  }
  private drop(): void {
    const bHadItsTurn = game.mgrTrees.hasHadItsTurn(this.id);
    const itemId = game.mgrTrees.tryShake(this.id) ?? game.mgrTrees.dropWanted(this.id);
    const { x, y } = this.foot;
    const catId = cfg.get_tree_drop_db(itemId ?? 0)?.catId;
    if (catId) MsgHandler.sendMsg(MESSAGE.SHAKE_TREE_CAT, { catId, x, y });
    else if (itemId) game.mgrGarbage.addGarbage(x, y, itemId, 1, -1, game.mgrGameTimer.getCurDayIndex() + 1);
    else GameController.ins?.role?.playBubble(this.tellNothing(bHadItsTurn));
  }
  /** Returns the player's line when nothing has fallen. A player who looks for something in this tree learns that it still hangs there. */
  private tellNothing(bHadItsTurn: boolean): string {
    if (game.mgrTrees.wantedByTask(this.id)) return '它晃了一下，还挂着。再摇！';
    return bHadItsTurn ? '这棵摇过了，换旁边那棵。' : '只掉了几片叶子。';
  }
  private sway(): void {
    const { resNode } = this;
    if (!resNode) return;
    stopTweens(resNode);
    const sway = tween(resNode);
    for (const angle of [4, -4, 3, -3, 2, -2, 0]) sway.to(0.16, { angle });
    sway.start();
  }
}

BuildingBase.registerNpcLogicEntity('InteractiveTree', InteractiveTree);
looksLike.InteractiveTree = (id) => `Tree${two(cfg.get_tree_db(id)?.look ?? 1)}`;
