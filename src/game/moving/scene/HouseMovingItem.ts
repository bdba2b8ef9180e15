/*
 * Puts a single thing into the flat and runs it until it is carried off or taken apart. A collider
 * around it tells the state machine whether the player is near, and the state decides whether the
 * button is shown. A tap goes to the panel with its position; doClick chooses between refusing,
 * taking apart, rolling up and carrying. Carrying hands the picture and the data to the role
 * controller, and after that this node is switched off. The lights follow the player's load on
 * each update.
 */
import { cfg } from '@/cfg';
import { Component } from '@/engine/component';
import { ease } from '@/engine/easing';
import { Node } from '@/engine/node';
import { BoxCollider } from '@/engine/physics/collider';
import { tween } from '@/engine/tween';
import { picture, words } from '@/kit/build';
import { color } from '@/kit/style';
import { roundButton } from '@/kit/words';
import { ScleableButton } from '@/zvframework/component/ScleableButton';
import { game } from '@/zvframework/game';
import { SFSM } from '@/zvframework/SFSM';
import { HOUSE_MOVING_ITEM_TYPE as TYPE } from '../mgrHouseMoving';
import type { HouseMovingItemRow, MovingThing } from '../rows';
import { cargo, HOP, type HouseMovingItemStructure } from './cargo';
import { HouseMovingController } from './HouseMovingController';
import { watchRole } from './lights';

const [ST_READY, ST_IN, ST_OUT] = [0, 1, 2] as const;
/**
 * Used when the row gives no package weight, or 0.
 */
const USUAL_PACKAGE = 100;
/** The area around a piece in which it can be taken. */
const REACH = { width: 76, height: 78 } as const;
const FAINT = 120;
const LIGHT = { yes: 0x6fe06a, no: 0xff8a70 } as const;
const FOOT = 6;
const HANDLE = {
  carry: { icon: 'gloves', says: '搬' },
  roll: { icon: 'scroll', says: '卷' },
  apart: { icon: 'hammer-and-wrench', says: '拆' },
  tooHeavy: { icon: 'sweat-droplets', says: '太重' },
} as const;

/** A thing in the flat that has to be carried out. Its button appears when the player is near. */
export class HouseMovingItem extends Component {
  itemId = 0;
  weight = 0;
  /** What the player says when they lift the thing. */
  says = '';
  itemIcon!: Node;
  /**
   * Unset until the button is first shown. Hiding destroys the node but keeps this reference.
   */
  nodeBtn!: Node;
  operableLight!: Node;
  unoperableLight!: Node;
  colliderItem!: BoxCollider;
  /** The picture of a carpet before it is rolled up. */
  animSpine: Node | null = null;
  /**
   * Turns true once the flat carpet has shrunk. From then on the piece is carried instead of
   * rolled.
   */
  bPlayedAnim = false;
  private label = '';
  private row!: HouseMovingItemRow;
  private readonly FSM = new SFSM();

  /** Places a thing with its feet at x, y. */
  static put(parent: Node, [itemId, weight, label = '', says = '']: MovingThing, x: number, y: number, name = 'item'): HouseMovingItem {
    const row = cfg.get_house_moving_item_db(itemId)!;
    // The lower a thing stands, the higher its zIndex, so nearer things cover those behind: y −84
    // gives 84, y 14 gives −14.
    const node = parent.addChild(new Node(name).setPosition(x, y), Math.round(-y));
    const item = node.addComponent(HouseMovingItem);
    // These have to be set before build, which reads the row, the label and the weight.
    Object.assign(item, { itemId, weight, label, says, row });
    item.build();
    return item;
  }
  get itemType(): number {
    return this.row.type;
  }
  /** Whether the piece has to be taken apart before it can be carried. */
  get bApart(): boolean {
    // A detachable piece whose row names no packageItem is carried whole.
    return this.itemType === TYPE.detachable && !!this.row.packageItem;
  }
  get bFragile(): boolean {
    return this.row.bFragile ?? false;
  }

  private build(): void {
    const { node, row } = this;
    const light = (color: number) => {
      const glow = node.addChild(picture('game/moving/glow'), -1);
      glow.color = color;
      glow.opacity = FAINT;
      glow.active = false;
      return glow;
    };
    this.operableLight = light(LIGHT.yes);
    this.unoperableLight = light(LIGHT.no);
    this.itemIcon = node.addChild(cargo(row, this.label));
    // The picture is placed by its middle: one 100 high gets y 44, so its lower edge lies 6 below
    // the node's origin.
    this.itemIcon.y = this.itemIcon.height / 2 - FOOT;
    if (row.carpet) {
      this.animSpine = node.addChild(picture(`game/moving/${row.carpet}`));
      // The hidden picture still gives the width of the collider and the height of the button.
      this.itemIcon.active = false;
    }
    // The weight is always shown, because the wage depends on it.
    node.addChild(words(`${this.weight}kg`, 'number', { size: 15, outline: { color: color.white, width: 4 } }).node, 1).y = -FOOT - 8;
    this.colliderItem = node.addComponent(BoxCollider);
    // Only the width depends on the picture: one 60 wide gets a reach of 136, which is 38 more on
    // either side.
    this.colliderItem.size = { width: this.itemIcon.width + REACH.width, height: REACH.height };
    watchRole(this.colliderItem, (bThere) => {
      // While the player is on the landing behind the wall, the collider changes nothing and the
      // last state stays.
      if (!this.controller?.panel.bInOutRoom) this.FSM.setNextState(bThere ? ST_IN : ST_OUT);
    });
    this.FSM.rgState(ST_READY, () => this.showBtn(false), null, null);
    this.FSM.rgState(ST_IN, () => this.showBtn(this.bFree), null, null);
    this.FSM.rgState(ST_OUT, () => this.showBtn(false), null, null);
    this.FSM.setNextState(ST_READY);
  }
  private get controller(): HouseMovingController | null {
    return HouseMovingController.instance;
  }
  private get role() {
    return this.controller?.houseMovingRoleController ?? null;
  }
  /** Whether the button is shown: always if the player carries nothing, otherwise only if the piece fits on the load. */
  private get bFree(): boolean {
    const { role } = this;
    // Weight plays no part here. A piece that is too heavy keeps its button, and the refusal comes
    // only after the tap.
    return !!role && (!role.isHaveItem() || role.canShowTake(this.itemId));
  }

  // ——— button

  getNodeBtn(): Node {
    return this.nodeBtn;
  }
  private showBtn(bShown: boolean): void {
    // The old button goes first, so a piece never has two.
    this.nodeBtn?.destroy();
    if (!bShown || !this.controller) return;
    const { nodeClickRoot } = this.controller.panel;
    this.nodeBtn = nodeClickRoot.addChild(this.makeBtn());
    // The button hangs in the panel's click layer, not under this node, so the place above the
    // picture is worked out from the node's own position.
    this.nodeBtn.setPosition(this.node.x, this.node.y + this.itemIcon.height + 26);
    this.nodeBtn.scale = 0.3;
    tween(this.nodeBtn).to(0.18, { scale: 0.9 }, ease.backOut).start();
  }
  private get handle(): { icon: string; says: string } {
    // The order matches doClick, so that the button names what a tap will do. An overload is not
    // shown here.
    if (this.itemType === TYPE.notSingle) return HANDLE.tooHeavy;
    if (this.bApart) return HANDLE.apart;
    return this.animSpine && !this.bPlayedAnim ? HANDLE.roll : HANDLE.carry;
  }
  private makeBtn(): Node {
    const { icon, says } = this.handle;
    const button = roundButton('buttonItem', icon, says, { size: 60, kind: this.itemType === TYPE.notSingle ? 'off' : 'main' }).build();
    button.getComponent(ScleableButton)!.registerOnTouchCallback((touch) => {
      if (touch.isClick()) this.controller?.panel.clickItems(touch.getLocation());
    });
    return button;
  }

  override update(dt: number): void {
    this.FSM.update(dt);
    this.refreshLight();
  }
  /** Lights up pieces while the player carries something: green if they fit on the load, red if not. */
  refreshLight(): void {
    const { role } = this;
    const bCarries = role?.isHaveItem() ?? false;
    // Green means that a stack has room for this kind of piece. The load limit isn't checked, so a
    // green piece can still be refused as too heavy.
    const bFits = bCarries && role!.canShowTake(this.itemId);
    if (this.operableLight.active !== bFits) this.operableLight.active = bFits;
    if (this.unoperableLight.active !== (bCarries && !bFits)) this.unoperableLight.active = bCarries && !bFits;
  }

  // ——— reaction to a tap

  doClick(): void {
    const { role } = this;
    if (!role) return;
    // Pieces too heavy for one person end here, and detachable ones go no further than the next
    // line. The overload check for notStackable pieces comes before the rolling, so a carpet of
    // that type isn't rolled up in vain. Other pieces are weighed in the role's carryItem. A
    // carpet needs two taps: the first rolls it, the second lifts it.
    if (this.itemType === TYPE.notSingle) return;
    if (this.bApart) this.takeApartItem();
    else if (this.itemType === TYPE.notStackable && role.isMoveItemOverLoad(this.structure)) role.tellOverLoad();
    else if (this.animSpine && !this.bPlayedAnim) this.playJuanAnimSelf();
    else this.carryItem();
  }
  get structure(): HouseMovingItemStructure {
    const { itemId, itemType, weight, itemIcon: iconNode, bFragile } = this;
    // Each read makes a new object around the same picture node. When the role sets the weight of
    // a broken piece to 0, only the object in its load changes, not this.weight.
    return { itemId, itemType, weight, iconNode, bFragile };
  }
  carryItem(): void {
    // On a refusal the role has already shown the tip, and the piece stays as it was. On success
    // the picture has moved to the load before leave switches this node off; otherwise it would
    // vanish with the node.
    if (this.role?.carryItem(this.structure)) {
      if (this.says) this.controller!.panel.playDialogue(this.role.node, this.says, 170);
      this.leave();
    }
  }
  /** Removes the piece from the flat. Its picture stays with the mover. */
  leave(): void {
    this.showBtn(false);
    this.node.active = false;
  }

  playJuanAnimSelf(): void {
    // The button comes back only if the player is still near.
    this.playJuanAnim(() => this.FSM.getNextState() === ST_IN && this.bFree && this.showBtn(true));
  }
  /**
   * Without a carpet, or once it is rolled up, done runs at once; otherwise after about a second,
   * 0.7 for shrinking and 0.3 for the roll to widen.
   */
  playJuanAnim(done: () => void): void {
    const { animSpine } = this;
    this.showBtn(false);
    if (!animSpine || this.bPlayedAnim) {
      done();
      return;
    }
    tween(animSpine)
      .to(0.7, { scaleX: 0.3 }, ease.quadIn)
      .call(() => {
        // Has to be set before done runs, because a new button reads it and would otherwise offer
        // rolling again.
        this.bPlayedAnim = true;
        animSpine.active = false;
        this.itemIcon.active = true;
        this.itemIcon.scaleX = 0.5;
        tween(this.itemIcon).to(0.3, { scaleX: 1 }, ease.backOut).call(done).start();
      })
      .start();
  }

  takeApartItem(): void {
    const { node, row } = this;
    const each = row.packageWeight || USUAL_PACKAGE;
    // A piece of 250 kg with packages of 100 gives 3 parts: 100, 100 and 50. The last one takes
    // the rest, so the total weight stays the same.
    const count = Math.ceil(this.weight / each);
    for (let n = 0; n < count; n++) {
      const weight = Math.min(each, this.weight - n * each);
      // The parts get no words of their own; the whole piece's line appears once as a tip below.
      const part = HouseMovingItem.put(node.parent!, [row.packageItem!, weight, this.label], node.x, node.y, 'packageItem');
      this.controller?.panel.addItem(part);
      // Parts land 100 apart: with three of them, at 150 and 50 to the left and 50 to the right.
      // They land at the height they started from, so the zIndex from put stays right.
      tween(part.node)
        .jump(HOP.seconds, { x: node.x - 50 * count + 100 * n, y: node.y }, HOP.height)
        .start();
    }
    if (this.says) game.mgrTip.showMsgTip(this.says);
    this.leave();
  }

  override onDestroy(): void {
    // The button belongs to another layer and would outlive the piece.
    this.nodeBtn?.destroy();
  }
}
