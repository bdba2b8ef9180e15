import { ease } from '@/engine/easing';
import { MAX_Z, Node } from '@/engine/node';
import { stopTweens, tween, tweensOf } from '@/engine/tween';
import { picture } from '@/kit/build';
import { Actor } from '@/world/actors/Actor';
import { ACTOR_RES_TYPE, ActorResNode } from '@/world/actors/ActorResNode';
import { game } from '@/zvframework/game';
import { type MessageWith, MsgHandler } from '@/zvframework/MsgHandler';
import { clamp } from '@/zvframework/tools/data';
import type { BuildGround } from './BuildGround';
import type { OperatePanel } from './OperatePanel';

/** Opacity of a thing that isn't built yet. */
export const PENDING_OPACITY = 150;

/** `LIFTED_LEAN`: degrees by which a held thing leans. `MOST_LEAN`: degrees by which it swings to either side of that, at most. */
const LIFTED_LEAN = -4;
const MOST_LEAN = 9;
/** Map units by which a held thing is lifted. */
const LIFT = 26;

/** Messages about a thing. Each brings the thing itself. */
export interface PlaceableMessages {
  /** The thing's picture has come into the scene, or left it. */
  installed: MessageWith<Placeable>;
  uninstalled: MessageWith<Placeable>;
  /** The player has taken the thing back, or has built it. */
  cancelled: MessageWith<Placeable>;
  created: MessageWith<Placeable>;
}

/**
 * A thing that stands on the cells of a building ground, or is carried over them. Its place is the lower left corner of its lower left cell. With a
 * `uid` it is built; without one the player hasn't confirmed it yet.
 */
export abstract class Placeable extends Actor {
  uid = 0;
  /** Id of the thing's row. */
  buildId = 0;
  area: BuildGround | null = null;
  /** The thing's lower left cell, once it has one. */
  areaColIdx = 0;
  areaRowIdx = 0;
  bHasCell = false;
  /** Size in cells. */
  colLen = 0;
  rowLen = 0;
  uiOpacity = 255;
  /** Whether the player holds the thing. Then it is drawn over everything that stands. */
  bHeld = false;
  /** The node with the thing's drawing. */
  protected nodeUi!: Node;
  protected viewOperate: OperatePanel | null = null;
  private bOperating = false;

  protected abstract readonly messages: PlaceableMessages;
  /** View of the thing's buttons. */
  protected abstract readonly operateView: string;
  /** Returns the kind of the thing, such as building or decoration. */
  abstract getType(): number;
  /** Draws the thing, once, with its lower left corner at 0 | 0. */
  protected abstract dress(ui: Node): void;
  /** Shows the buttons that make sense now. */
  protected abstract fillOperate(panel: OperatePanel): void;
  abstract onClickSure(): void;
  abstract onClickDelete(): void;
  onClickUpgrade(): void {}
  onClickCancel(): void {
    MsgHandler.sendMsg(this.messages.cancelled, this);
  }

  override loadBaseData(): void {
    Object.assign(this.actorResData, { type: ACTOR_RES_TYPE.node });
    this.setAnchorPoint(0, 0);
  }
  override loadRes(): void {
    const node = new ActorResNode(this);
    node.setAnchorPoint(0, 0);
    node.setContentSize(this.width, this.height);
    this.nodeUi = node.addChild(new Node('ui'));
    this.dress(this.nodeUi);
    this.refreshUiOpacity();
    node.registerInstallEndCallback(() => MsgHandler.sendMsg(this.messages.installed, this));
    node.registerUninstallEndCallback(() => MsgHandler.sendMsg(this.messages.uninstalled, this));
    this.setResNode(node);
    if (this.bOperating) this.showOperate();
  }
  getRenderNode(): Node | null {
    return this.resNode?.renderNode ?? null;
  }

  setUiOpacity(opacity: number): void {
    this.uiOpacity = opacity;
    if (this.resNode) this.refreshUiOpacity();
  }
  protected refreshUiOpacity(): void {
    this.nodeUi.opacity = this.uiOpacity;
  }

  // ——— while it is dragged

  private lastX = Number.NaN;
  private lean = 0;
  /** Lets the held thing hang from the finger at its lower left corner, and swing. */
  sway(dt: number): void {
    const speed = Number.isNaN(this.lastX) || dt <= 0 ? 0 : (this.x - this.lastX) / dt;
    this.lastX = this.x;
    const wanted = LIFTED_LEAN + clamp(-speed / 90, -MOST_LEAN, MOST_LEAN);
    const part = Math.min(1, 9 * dt);
    this.lean += (wanted - this.lean) * part;
    this.nodeUi.angle = this.lean;
    this.nodeUi.y += (LIFT - this.nodeUi.y) * part;
  }
  /** Stretches the thing for a moment, as a reaction of the people in it. */
  nod(): void {
    if (!this.resNode || tweensOf(this.nodeUi).length > 0) return;
    tween(this.nodeUi).to(0.08, { scaleY: 1.05 }).to(0.2, { scaleY: 1 }, ease.backOut).start();
  }
  /** Called while the thing is held, with whether it could stand where it is. */
  showFit(_bFits: boolean): void {}
  /** Drops the thing on the ground, where it was put or where it goes back to. */
  land(_bFits: boolean): void {
    this.lastX = Number.NaN;
    this.lean = 0;
    const ui = this.nodeUi;
    stopTweens(ui);
    Object.assign(ui, { angle: 0, scaleY: 1, y: 0 });
    tween(ui).to(0.07, { scaleY: 0.9 }).to(0.22, { scaleY: 1 }, ease.backOut).start();
    this.raiseDust();
  }
  private raiseDust(): void {
    for (const side of [0, 1]) {
      const dust = this.parent.addChild(picture('game/building/dust'), this.zIndex + 1).setPosition(this.x + side * this.width, this.y + 8);
      dust.scale = 0.6;
      tween(dust)
        .to(0.55, { x: dust.x + (side ? 44 : -44), scale: 1.7, opacity: 0 }, ease.sineOut)
        .removeSelf()
        .start();
    }
  }

  override tryUpdateZIndex(): void {
    if (this.bHeld) this.zIndex = MAX_Z;
    else super.tryUpdateZIndex();
  }

  // ——— cells

  setAreaColRowIdx(col: number, row: number): void {
    this.areaColIdx = col;
    this.areaRowIdx = row;
    this.bHasCell = true;
  }
  /** Whether another thing would cover a cell of this one if its lower left cell were there. Touching edges are fine. */
  isIntersect({ colLen, rowLen }: Placeable, col: number, row: number): boolean {
    if (!this.colLen || !this.rowLen) return false;
    const { areaColIdx, areaRowIdx } = this;
    return col < areaColIdx + this.colLen && areaColIdx < col + colLen && row < areaRowIdx + this.rowLen && areaRowIdx < row + rowLen;
  }

  // ——— buttons

  isOperateShowIng(): boolean {
    return this.bOperating;
  }
  showOperate(): void {
    this.bOperating = true;
    const node = this.resNode;
    if (!node) return;
    this.viewOperate ??= node.addChild(
      game.mgrDirector.createView(this.operateView, {
        fOnCancel: () => this.onClickCancel(),
        fOnSure: () => this.onClickSure(),
        fOnDelete: () => this.onClickDelete(),
        fOnUpgrade: () => this.onClickUpgrade(),
      }) as OperatePanel,
      MAX_Z,
    );
    this.viewOperate.active = true;
    this.fillOperate(this.viewOperate);
  }
  hideOperate(): void {
    this.bOperating = false;
    if (this.viewOperate) this.viewOperate.active = false;
  }
  showOrHideOperate(): void {
    if (this.bOperating) this.hideOperate();
    else this.showOperate();
  }
  /** Keeps the buttons equally large on the screen, from near and from high above. */
  fitPanels(scale: number): void {
    this.viewOperate?.fit(scale);
  }
}
