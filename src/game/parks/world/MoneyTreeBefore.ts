/*
 * Marks the spot for the tree while `isCanPlant` holds, and asks before planting. The manager's
 * answer is read at every update in sight, so the glow and the title follow it without a message.
 * Confirming calls `plantMoneyTree`, the same manager that the tree itself asks whether it stands.
 */
import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { BuildingBase } from '@/world/actors/BuildingBase';
import { game } from '@/zvframework/game';
import { part, registerParts } from './pieces';

const SOIL = { width: 124, height: 56 } as const;
const QUESTION = '哇哦！这里靠近商路，又靠近河流，真是一块风水宝地啊！确定要把发财树种在这里吗？';

/** The place for the money tree. It glows while the player has the seed. */
class MoneyTreeBefore extends BuildingBase {
  override loadBaseData(): void {
    super.loadBaseData();
    this.opacity = 0;
  }
  override updateInSight(): void {
    if (!this.isResLoaded()) return;
    const bGlows = game.mgrMoneyTree.isCanPlant();
    this.opacity = bGlows ? 255 : 0;
    // The picture's children are switched together with the opacity, so a hidden spot has no
    // active parts.
    for (const node of this.resNode!.renderNode.children) node.active = bGlows;
    if (!bGlows) {
      this.hideInteractiveTitle();
      return;
    }
    this.showSpecialInteractiveTitle({
      label: '查看',
      kind: 'take',
      deed: 'seeds-coin',
      place: {
        interactiveDisX: SOIL.width,
        interactiveDisY: SOIL.height,
        titleOffsetX: 0,
        titleOffsetY: SOIL.height - 50,
        effX: this.x,
        effY: this.y - this.height / 2,
      },
      onClick: () => this.ask(),
    });
  }
  private ask(): void {
    // Only the last callback plants; the answer for keeping the seed has none, so refusing changes
    // nothing.
    game.mgrTip.alertPrompt2('提示', QUESTION, '舍不得', '确定', null, () => {
      game.mgrMoneyTree.plantMoneyTree();
      // Hides the title at once instead of waiting for the next update.
      this.hideInteractiveTitle();
    });
  }
}

BuildingBase.registerNpcLogicEntity('MoneyTreeBefore', MoneyTreeBefore);

/** Lets a node pulse without end between full and `least` opacity. */
function glimmer(node: Node, seconds: number, least: number): Node {
  // One pulse takes twice `seconds`: the light needs 1.1 down to 120 and 1.1 back to 255, so 2.2
  // in all.
  tween(node).to(seconds, { opacity: least }).to(seconds, { opacity: 255 }).repeat().start();
  return node;
}
registerParts('MoneyTreeBefore', () => [
  part('soil', 'soil', 0, SOIL.height / 2),
  glimmer(part('light', 'light', 0, 16, 0), 1.1, 120),
  glimmer(part('star', 'star', 0, 78), 0.5, 60),
]);
