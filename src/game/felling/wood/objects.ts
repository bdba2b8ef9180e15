/*
 * Defines what stands or lies in the wood: trees, stumps, thickets, logs and dropped items. The
 * controller calls tryUpdata in every frame, where a thing checks how near the player is and
 * offers a button or is picked up. The button leads to the player, whose action ends in a message
 * with the thing's node, and only the thing with that node responds. Fallen things then enter the
 * bag and are forgotten by the controller, while trees, stumps and thickets keep their place.
 */
import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { tween } from '@/engine/tween';
import { picture, show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { drawByWeight, random } from '@/zvframework/tools/random';
import type { FellingGameCtl } from './FellingGameCtl';

/** Distance from which something can be taken, without and with the magnet. */
const [REACH, MAGNET] = [50, 100] as const;
/** Distance between the foot of a thing and the lower edge of its picture. */
const FOOT = 12;
/** Angle of a fallen tree in degrees. */
const DOWN = 82;
const AXE = 9314;
const UNDER_ALL = -9999;
/** `NEAR`, `FAR`: scale of trees in front and at the back. `CLEAR`: opacity of a tree that hides the player. */
const NEAR = 0.92;
const FAR = 0.66;
const CLEAR = 110;

/** Something in the wood. Its node is where its foot touches the ground. */
export abstract class FellingThing {
  /**
   * Also the identity of the thing: messages and the controller's buttons refer to it by this
   * node.
   */
  readonly resNode = new Node();
  constructor(
    protected readonly controller: FellingGameCtl,
    readonly areaId: number,
  ) {
    const { x, y } = controller.getAreaPosition(areaId);
    this.resNode.setPosition(x, y);
    this.resNode.zIndex = Math.round(-y);
    controller.getNodeRoot().addChild(this.resNode);
  }
  protected stand(name: string): Node {
    const drawn = this.resNode.addChild(picture(`game/felling/${name}`));
    // A picture 100 high gets its middle at 38, so its lower edge lies 12 below the foot.
    drawn.y = drawn.height / 2 - FOOT;
    return drawn;
  }
  protected get distance(): number {
    const { x, y } = this.controller.player.node;
    return Math.hypot(x - this.resNode.x, y - this.resNode.y);
  }
  /** Shows a button over this thing while the player can reach it. */
  protected offer(says: string, height: number, bNear: boolean, act: () => void): void {
    if (bNear) this.controller.showTilite(this.resNode, says, height, act);
    else this.controller.hideTilite(this.resNode);
  }
  /** Listens to messages about this thing only. */
  protected on(message: 'MSG_FELLING_PICK_UP' | 'MSG_FELLING_TOUCH' | 'MSG_FELLING_TOUCH_STAR', act: () => void): void {
    // Each message reaches all listeners of its kind, so the comparison is what keeps one pickup
    // from taking everything.
    MsgHandler.registerListeners(this.resNode, { [message]: (node: Node) => node === this.resNode && act() });
  }
  tryUpdata(): void {}
}

export class FellingTree extends FellingThing {
  /**
   * Holds only the part that leans, fades and falls. Shade and stump hang on resNode and stay as
   * they are.
   */
  private readonly trunk = this.resNode.addChild(new Node());

  constructor(
    controller: FellingGameCtl,
    areaId: number,
    readonly treeId: number,
  ) {
    super(controller, areaId);
    // Runs linearly from 0.66 at y 60 to 0.92 at y −200, so trees further down the screen look
    // nearer. Nothing clamps it beyond those heights.
    this.resNode.scale = FAR + ((NEAR - FAR) * (60 - this.resNode.y)) / 260;
    this.resNode.addChild(picture('game/felling/shade'), -1).setPosition(16, 0);
    // The id picks one of three pictures: 7 gives 1 + 1, so pine2.
    this.trunk.addChild(this.stand(`pine${1 + (treeId % 3)}`));
  }
  override tryUpdata(): void {
    const { x, y } = this.controller.player.node;
    // True while the player is behind the tree: above its foot by less than 170 and less than 90
    // to either side.
    const bHides = y > this.resNode.y && y < this.resNode.y + 170 && Math.abs(x - this.resNode.x) < 90;
    this.trunk.opacity = bHides ? CLEAR : 255;
    const { squirrel, squirrelHome } = this.controller;
    // The squirrel fades with its tree, as it would otherwise hide the player just the same.
    if (squirrelHome === this.areaId) squirrel.node.opacity = this.trunk.opacity;
  }
  /** Shakes the tree when the stroke lands. */
  bFellling(bFromLeft: boolean): void {
    const lean = bFromLeft ? -4 : 4;
    tween(this.trunk)
      .delay(0.4)
      .to(4 / 30, { angle: lean })
      .to(4 / 30, { angle: 0 })
      .to(0.1, { angle: lean / 2 })
      .to(0.1, { angle: 0 })
      .start();
  }
  /** Lets the tree fall over. Its stump stays. */
  changeSprite(bFromLeft: boolean): void {
    // The regular update would set the trunk's opacity again in every frame and undo the fading
    // below.
    this.tryUpdata = () => {};
    tween(this.trunk)
      .to(0.9, { angle: bFromLeft ? -DOWN : DOWN }, ease.quadIn)
      .to(0.8, { opacity: 0 })
      .removeSelf()
      .start();
    const stump = this.resNode.addChild(picture('game/felling/stump'), -1);
    stump.scale = 0.7;
    // The offset is scaled like the picture, so the lower edge ends up 0.7 times FOOT below the
    // node.
    stump.y = 0.7 * (stump.height / 2 - FOOT);
  }
}

export class FellingSpiling extends FellingThing {
  bHaveAxe: boolean;
  private readonly axeId: number = 0;
  private axeNode: Node | null = null;

  constructor(controller: FellingGameCtl, areaId: number, spilingId: number, bHaveAxe: boolean) {
    super(controller, areaId);
    this.bHaveAxe = bHaveAxe;
    const stump = this.stand('stump');
    // A bare stump is only scenery: it listens to no message and offers no button.
    if (!bHaveAxe) return;
    this.axeId = game.mgrFelling.randomAxe(spilingId);
    this.axeNode = this.resNode.addChild(picture(`game/felling/${this.axeId === AXE ? 'axe01' : 'axe02'}`)).setPosition(14, stump.y + 44);
    this.on('MSG_FELLING_TOUCH', () => this.take());
  }
  override tryUpdata(): void {
    if (this.bHaveAxe) this.offer('拾取', 80, this.distance <= REACH, () => this.controller.player.touch(this.resNode));
  }
  private take(): void {
    // Makes a second message harmless, so one stump yields one axe.
    if (!this.bHaveAxe) return;
    this.hideAxe();
    // Needed here, since tryUpdata stops dealing with the button once the axe is gone.
    this.controller.hideTilite(this.resNode);
    game.mgrTip.addGotItemTip(this.axeId, 1);
    const { durability } = cfg.get_farm_tool_db(this.axeId) ?? {};
    // The new axe carries the full durability from the table as its own value, which wear can then
    // lower.
    game.mgrBag.addItemAmount(this.axeId, 1, '', false, { durability });
  }
  hideAxe(): void {
    this.bHaveAxe = false;
    this.axeNode?.destroy();
    this.axeNode = null;
  }
}

export class FellingGrass extends FellingThing {
  private bTouch = false;
  private readonly spr = this.stand('thicket');

  constructor(
    controller: FellingGameCtl,
    areaId: number,
    private readonly gressId: number,
  ) {
    super(controller, areaId);
    // The thicket sways while the player is still stooping; the search itself waits for the later
    // message.
    this.on('MSG_FELLING_TOUCH_STAR', () => tween(this.spr).to(0.5, { scaleY: 0.96 }).to(0.5, { scaleY: 1 }).start());
    this.on('MSG_FELLING_TOUCH', () => this.explore());
  }
  override tryUpdata(): void {
    if (!this.bTouch) this.offer('探索', 80, this.distance <= REACH, () => this.controller.player.touch(this.resNode));
  }
  /** Searches the thicket, which works once. */
  private explore(): void {
    if (this.bTouch) return;
    this.bTouch = true;
    this.controller.hideTilite(this.resNode);
    this.spr.destroy();
    this.stand('trampled');
    // What is trampled lies flat, so the player and the item that falls out are drawn over it.
    this.resNode.zIndex = UNDER_ALL;
    this.controller.dropItem(this.areaId, drawByWeight(cfg.get_felling_gress_db(this.gressId)!.dropItems)!);
  }
}

/** Something that falls out of a tree or a thicket and lies there until the player takes it. */
abstract class Fallen extends FellingThing {
  /**
   * False during the flight of 0.3 seconds, so that nothing is taken out of the air.
   */
  private bInGround = false;

  /**
   * Subclasses call this from their constructor once the node has its place, because the flight
   * starts from there.
   */
  protected fall(itemId: number): void {
    const sprite = this.resNode.addChild(picture('', { width: 56, height: 56 }));
    show(sprite.getComponent(Sprite)!, cfg.get_item_template_db(itemId)!.icon);
    const { x, y } = this.resNode.setPosition(this.resNode.x, this.resNode.y + 70);
    // From a place at y 0 the thing starts at 70, rises to 100 and lands between −20 and −10, in
    // front of what it fell from. Left of x −850 it falls no further left.
    const to = { x: random(x < -850 ? x : x - 60, x + 80), y: random(y - 90, y - 80) };
    const peak = Math.max(y, to.y) + 30;
    // Set from the landing point before the flight, so the order needn't change on the way.
    this.resNode.zIndex = Math.round(-to.y);
    tween(this.resNode)
      .to(0.15, { x: (x + to.x) / 2, y: peak }, ease.quadOut)
      .to(0.15, to, ease.quadIn)
      .call(() => {
        this.bInGround = true;
      })
      .start();
    this.on('MSG_FELLING_PICK_UP', () => this.taken());
  }
  override tryUpdata(): void {
    if (!this.bInGround) return;
    const take = () => this.controller.player.pickUp(this.resNode);
    // By hand, a button appears within REACH. Automatic pickup needs no button and reaches twice
    // as far; if the player is busy, the next frame tries again.
    if (!this.controller.panel.bAutoPickup) this.offer('拾取', 30, this.distance <= REACH, take);
    else if (this.distance <= MAGNET) this.controller.autoPickup(this.resNode);
  }
  protected abstract take(): void;
  private taken(): void {
    // take must come first, because it may read the position of the node that forget destroys.
    this.take();
    this.controller.forget(this);
  }
}

export class FellingWood extends Fallen {
  constructor(
    controller: FellingGameCtl,
    areaId: number,
    private readonly woodId: number,
  ) {
    super(controller, areaId);
    this.fall(woodId);
  }
  protected take(): void {
    this.controller.doTakeWood(this.woodId, this.resNode.toWorld());
    game.mgrBag.addItemAmount(this.woodId, 1, '');
  }
}

export class FellingDropItem extends Fallen {
  constructor(
    controller: FellingGameCtl,
    areaId: number,
    private readonly dropId: number,
  ) {
    super(controller, areaId);
    // dropId names a row of the drop table, not an item; the row holds the item's id and its
    // amount.
    this.fall(cfg.get_felling_drop_db(dropId)!.item[0]);
  }
  protected take(): void {
    const [itemId, amount] = cfg.get_felling_drop_db(this.dropId)!.item;
    // Wood from a drop goes to the panel just like a felled log, and other items get a label over
    // the player. Both end up in the bag.
    if (cfg.get_felling_wood_db(itemId)) this.controller.doTakeWood(itemId, this.resNode.toWorld(), amount);
    else this.controller.addItemTip(itemId, amount);
    game.mgrBag.addItemAmount(itemId, amount, '');
  }
}
