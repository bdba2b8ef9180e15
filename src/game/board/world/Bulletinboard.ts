import { ease } from '@/engine/easing';
import { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { BuildingBase } from '@/world/actors/BuildingBase';
import { game } from '@/zvframework/game';

/** Map units that the arrow takes up beside and above the board. */
const ARROW = 70;

/** The bulletin board in the square. An arrow and a light mark it until the player has read it. */
export class Bulletinboard extends BuildingBase {
  private hints: Node[] = [];

  override loadRes(): void {
    super.loadRes();
    this.resNode?.registerInstallEndCallback(() => this.hint(), 1);
  }

  /**
   * Whether arrow and light are shown. They are hidden after the flood, when most pages of the board are closed, and while a story task sends the
   * player elsewhere.
   */
  private isUnread(): boolean {
    return !game.mgrBoard.isShowedBoard() && !game.mgrCataclysm.isTownClosed() && !this.isSentElsewhere();
  }
  private isSentElsewhere(): boolean {
    const { mgrPlot } = game;
    const own = mgrPlot.getAllNeedShowTaskIds().find(({ curTaskId }) => mgrPlot.isLine(curTaskId));
    return own !== undefined && !mgrPlot.wayOf(own.curTaskId).includes(this.name);
  }
  private hint(): void {
    const place = this.resNode!.renderNode;
    const light = place.addChild(new Node('nodeLight'), -1).setPosition(0, this.height / 2);
    light.addChild(picture('2d/ui/kit/rays'));
    tween(light).to(0.5, { scale: 1.7 }).to(0.5, { scale: 1.6 }).repeat().start();
    const arrow = place.addChild(new Node('nodeArrow'), 1).setPosition(0, this.height + 76);
    arrow.addChild(picture('2d/ui/kit/pointer'));
    tween(arrow).by(0.5, { y: 20 }, ease.sineInOut).by(0.5, { y: -20 }, ease.sineInOut).repeat().start();
    this.hints = [arrow, light];
  }

  override updateInSight(): void {
    super.updateInSight();
    if (!this.hints.length || !this.isResLoaded()) return;
    const [arrow, light] = this.hints as [Node, Node];
    light.active = this.isUnread();
    // The arrow is hidden while the player stands behind the board, at the breakfast stall: it would seem to point at them.
    const { x, y } = game.mgrGame.getRolePos();
    arrow.active = light.active && !(Math.abs(x - this.x) < ARROW && y > this.y && y < this.y + this.height + ARROW);
  }
}
BuildingBase.registerNpcLogicEntity('Bulletinboard', Bulletinboard);
