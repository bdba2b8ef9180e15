import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { keepPlace } from '@/world/stage/keepPlace';
import { StageWalker } from '@/world/stage/StageWalker';
import { game } from '@/zvframework/game';
import { SFSM } from '@/zvframework/SFSM';
import { random, randomOne } from '@/zvframework/tools/random';
import { HOUSE_MOVING_ITEM_TYPE as TYPE } from '../mgrHouseMoving';
import type { HouseMovingWorkerRow, MoverWords } from '../rows';
import { HOP, type HouseMovingItemEntry } from './cargo';
import type { HouseMovingController } from './HouseMovingController';
import { HouseMovingItem } from './HouseMovingItem';
import type { MovingPanel } from './MovingPanel';

const SCALE = 0.5;
const HEAD = 150;
const IN_ARMS = { x: 0, y: 66 } as const;
/** Scale of a piece in a mover's arms. */
const HELD = 0.66;

const hand = (workerId: number): HouseMovingWorkerRow => cfg.get_house_moving_worker_db(workerId)!;

/** A person who walks in straight lines and can carry a piece. */
abstract class Mover extends StageWalker {
  readonly initPos: Point;
  bLockAnim = false;
  protected readonly FSM = new SFSM();
  protected curItem: HouseMovingItemEntry | null = null;
  private arrived: (() => void) | null = null;
  private rests = 0;

  constructor(
    readonly panel: MovingPanel,
    { spineId, speed = 100 }: { spineId: string; speed?: number },
    at: Point,
  ) {
    super('mover');
    this.initPos = at;
    this.setContentSize(72, 115).setAnchorPoint(0.5, 0);
    this.setPosition(at.x, at.y);
    this.moveSpeed = speed;
    this.wear(spineId, SCALE);
    this.play('idle');
  }
  protected get controller(): HouseMovingController {
    return this.panel.houseMovingController!;
  }
  /** Whether the person is carrying something. */
  protected abstract get bLoaded(): boolean;

  tryUpate(dt: number): void {
    if (this.rests > 0) this.rests -= dt;
    else {
      this.FSM.update(dt);
      if (this.arrived) this.goOn(dt);
    }
    this.sortIn();
  }
  setAnimation(name: string): void {
    if (!this.bLockAnim) this.play(name);
  }
  goTo(x: number, y: number, done: () => void, bIdle = true, bWalk = true): void {
    this.look(x > this.x ? 1 : -1);
    if (bWalk) this.setAnimation(this.bLoaded ? 'bandongxi_walk' : 'walk');
    this.targetPos = { x, y };
    this.arrived = done;
    this.targetFunc = () => {
      this.setPosition(x, y);
      this.arrived = null;
      if (bIdle) this.setAnimation('idle');
      done();
    };
  }
  protected rest(seconds: number): void {
    this.rests = seconds;
  }
  say(says: string | undefined): void {
    if (says) this.panel.playDialogue(this, says, HEAD);
  }

  /** Lets a piece jump into the person's arms. */
  protected lift(entry: HouseMovingItemEntry, then: () => void): void {
    this.curItem = entry;
    const icon = entry.itemNode;
    stopTweens(icon);
    keepPlace(icon, this);
    icon.zIndex = 2;
    const scale = Math.min(HELD, 110 / icon.width);
    tween(icon)
      .parallel(
        tween(icon).to(HOP.seconds, { scale }),
        tween(icon).jump(HOP.seconds, { x: IN_ARMS.x, y: IN_ARMS.y + (icon.height * scale) / 2 }, HOP.height),
      )
      .call(then)
      .start();
  }
}

/** A hired mover, who goes up to the flat, takes a piece, and carries it down. */
export class HouseMovingWorker extends Mover {
  private readonly ST_WAIT = 1;
  private readonly ST_TO_BELL = 2;
  private readonly ST_CORRIDOR_TO_HOUSE = 3;
  private readonly ST_TO_ITEM = 4;
  private readonly ST_GET_ITEM = 5;
  private readonly ST_TO_CORRIDOR_LIGHT = 6;
  private readonly ST_CORRIDOR_TO_OUT = 7;
  private readonly ST_TO_PUT_AREA = 8;
  private readonly ST_PUT_ITEM = 9;
  private targetItem: HouseMovingItem | null = null;
  private bThin = false;

  constructor(
    panel: MovingPanel,
    readonly workerId: number,
    at: Point,
  ) {
    super(panel, hand(workerId), at);
    const states: readonly (readonly [state: number, enter: () => void, stay?: () => void])[] = [
      [this.ST_WAIT, this.stand, this.waitForBell],
      [this.ST_TO_BELL, this.goToBell],
      [this.ST_CORRIDOR_TO_HOUSE, this.climb],
      [this.ST_TO_ITEM, this.choose],
      [this.ST_GET_ITEM, this.takeItem],
      [this.ST_TO_CORRIDOR_LIGHT, this.leaveFlat],
      [this.ST_CORRIDOR_TO_OUT, this.descend],
      [this.ST_TO_PUT_AREA, this.goToLorry],
      [this.ST_PUT_ITEM, this.putItem],
    ];
    for (const [state, enter, stay = null] of states) this.FSM.rgState(state, enter, stay, null, this);
    this.FSM.setNextState(this.ST_WAIT);
  }

  // ——— the way between flat and van

  private get bUpstairs(): boolean {
    return this.panel.floor > 1;
  }
  private get enterPlace(): Node {
    return this.panel.getFloorInitPosNode(this.panel.floor);
  }
  /** Places the mover somewhere else and continues with the next state. */
  private appear({ x, y }: Node, next: number): void {
    this.setPosition(x, y);
    this.FSM.setNextState(next);
  }
  private stand(): void {
    this.setAnimation('idle');
    this.look(1);
  }
  private waitForBell(): void {
    if (this.controller.bCodeSuccess && !this.controller.isAllItemMoved()) this.FSM.setNextState(this.ST_TO_BELL);
  }
  private goToBell(): void {
    const { x, y } = this.panel.nodeToHouseLight.position;
    this.goTo(x, y, () => {
      if (this.bUpstairs) this.appear(this.controller.pathPoints[0]!, this.ST_CORRIDOR_TO_HOUSE);
      else this.appear(this.enterPlace, this.ST_TO_ITEM);
    });
  }
  private climb(): void {
    this.follow(this.controller.pathPoints, () => this.appear(this.enterPlace, this.ST_TO_ITEM));
  }
  private leaveFlat(): void {
    const { x, y } = this.enterPlace.position;
    this.goTo(x, y, () => {
      if (this.bUpstairs) this.appear(this.controller.pathPoints.at(-1)!, this.ST_CORRIDOR_TO_OUT);
      else this.appear(this.panel.nodeToHouseLight, this.ST_TO_PUT_AREA);
    });
  }
  private descend(): void {
    this.follow([...this.controller.pathPoints].reverse(), () => this.appear(this.panel.nodeToHouseLight, this.ST_TO_PUT_AREA));
  }
  private goToLorry(): void {
    const { x, y } = this.panel.nodePutArea.position;
    this.goTo(x + random(-150, 150), y + random(-70, 70), () => this.FSM.setNextState(this.ST_PUT_ITEM));
  }

  protected get bLoaded(): boolean {
    return this.isHaveItem;
  }
  get isHaveItem(): boolean {
    return this.curItem !== null;
  }
  private follow([next, ...others]: readonly Node[], done: () => void): void {
    if (next) this.goTo(next.x, next.y, () => this.follow(others, done), false);
    else done();
  }
  private words(occasion: keyof MoverWords, percent = 100): void {
    if (random(1, 100) <= percent) this.say(randomOne(hand(this.workerId)[occasion]));
  }

  override tryUpate(dt: number): void {
    super.tryUpate(dt);
    this.makeRoom();
  }
  /** Makes the mover narrower while the player passes on the stairs. */
  private makeRoom(): void {
    const { houseMovingRoleController: player } = this.controller;
    const bMeets = this.panel.isInCorridor() && !!player && Math.abs(player.node.x - this.x) < 52 && Math.abs(player.node.y - this.y) < 60;
    if (bMeets === this.bThin || !this.spine) return;
    this.bThin = bMeets;
    this.spine.scaleX = Math.sign(this.spine.scaleX) * SCALE * (bMeets ? 0.55 : 1);
    if (bMeets) this.words('pass', 70);
  }

  // ——— choosing and carrying pieces

  private choose(): void {
    const next = randomOne(this.controller.getRestItems());
    if (!next) {
      this.FSM.setNextState(this.ST_WAIT);
      return;
    }
    this.targetItem = next.getComponent(HouseMovingItem)!;
    this.goTo(next.x, next.y, () => this.reach());
  }
  private reach(): void {
    const { targetItem: target } = this;
    if (!target?.node.isValid || !target.node.active) {
      // Another mover was faster.
      this.words('robbed');
      this.rest(hand(this.workerId).sulks);
      this.choose();
    } else if (target.itemType === TYPE.detachable) {
      target.takeApartItem();
      this.choose();
    } else if (target.animSpine && !target.bPlayedAnim) target.playJuanAnim(() => this.grab());
    else this.grab();
  }
  /** Takes the piece, unless another mover took it while this one was rolling it up. */
  private grab(): void {
    if (this.targetItem?.node.active) this.FSM.setNextState(this.ST_GET_ITEM);
    else this.choose();
  }
  takeItem(): void {
    const { targetItem: target } = this;
    if (!target?.node.active) {
      this.FSM.setNextState(this.ST_TO_ITEM);
      return;
    }
    const { structure } = target;
    const itemNode = structure.iconNode;
    this.setAnimation('bandongxi_idle');
    this.words(target.itemType === TYPE.notSingle ? 'heavy' : 'take', target.itemType === TYPE.notSingle ? 100 : 45);
    this.lift({ itemStructure: structure, itemNode }, () => this.FSM.setNextState(this.ST_TO_CORRIDOR_LIGHT));
    target.leave();
  }
  putItem(): void {
    this.setAnimation('bandongxi_idle');
    this.controller.putDown(this.curItem!, this.workerId, this.position, () => {
      this.curItem = null;
      this.FSM.setNextState(this.ST_WAIT);
    });
  }
}

/** A person beside the van who loads the pieces, and ends the move after the last one. */
abstract class Loader extends Mover {
  protected readonly ST_WAIT = 2;
  protected readonly ST_TO_ITEM = 3;
  protected readonly ST_GET_ITEM = 4;
  protected readonly ST_PUT_ITEM = 5;
  protected readonly ST_WAIT_OVER = 6;
  /** Number of pieces in the van. */
  loaded = 0;
  private targetIndex = 0;
  private bShowOver = false;
  private bCalled = false;

  protected begin(state: number): void {
    const { FSM } = this;
    FSM.rgState(
      this.ST_WAIT,
      () => {
        this.setAnimation('idle');
        this.look(1);
      },
      () => this.isHaveItemInArea && FSM.setNextState(this.ST_TO_ITEM),
      null,
    );
    FSM.rgState(this.ST_TO_ITEM, () => this.fetch(), null, null);
    FSM.rgState(this.ST_GET_ITEM, () => this.takeItem(), null, null);
    FSM.rgState(this.ST_PUT_ITEM, () => this.goTo(this.initPos.x, this.initPos.y, () => this.putItem()), null, null);
    FSM.setNextState(state);
  }
  protected get bLoaded(): boolean {
    return this.curItem !== null;
  }
  get isHaveItemInArea(): boolean {
    return this.controller.getLandItems().length > 0;
  }
  private fetch(): void {
    const list = this.controller.getLandItems();
    this.targetIndex = random(0, list.length - 1);
    const { x, y, height } = list[this.targetIndex]!.itemNode;
    this.goTo(x, y - height / 2, () => this.FSM.setNextState(this.ST_GET_ITEM));
  }
  takeItem(): void {
    const entry = this.controller.getLandItems()[this.targetIndex]!;
    this.setAnimation('bandongxi_idle');
    this.controller.deleteLandItem(this.targetIndex);
    this.lift(entry, () => this.FSM.setNextState(this.ST_PUT_ITEM));
  }
  putItem(): void {
    const icon = this.curItem!.itemNode;
    this.setAnimation('bandongxi_idle');
    this.look(1);
    stopTweens(icon);
    tween(icon)
      .jump(HOP.seconds, { x: 70, y: 60 }, HOP.height)
      .call(() => {
        icon.destroy();
        this.curItem = null;
        this.loaded++;
        this.count();
        this.FSM.setNextState(this.bAllDone ? this.ST_WAIT_OVER : this.ST_WAIT);
      })
      .start();
  }
  protected abstract count(): void;
  private get bAllDone(): boolean {
    const { controller, panel } = this;
    const hands = controller.houseMovingRoleController?.getItemNum() ?? 0;
    return controller.isAllItemMoved() && !this.isHaveItemInArea && hands === 0 && !panel.workers.some(({ isHaveItem }) => isHaveItem);
  }
  /** Ends the move as soon as the player is in the street. */
  protected tryShowOver(): void {
    if (this.bShowOver) return;
    if (!this.panel.isInOut()) {
      if (!this.bCalled) game.mgrTip.showMsgTip('都搬空了，下楼吧！');
      this.bCalled = true;
      return;
    }
    this.bShowOver = true;
    game.mgrTip.showMsgTip('搬家完成咯!');
    this.panel.settlement();
  }
}

/** The chief mover, who counts the pieces aloud. */
export class HouseMovingCaption extends Loader {
  constructor(
    panel: MovingPanel,
    readonly workerId: number,
    at: Point,
  ) {
    super(panel, hand(workerId), at);
    this.FSM.rgState(this.ST_WAIT_OVER, null, () => this.tryShowOver(), null);
    this.begin(this.ST_WAIT);
  }
  protected count(): void {
    const { count } = hand(this.workerId);
    this.say(count[(this.loaded - 1) % count.length]?.replaceAll('%n', String(this.loaded)));
  }
}

/** The friend whom the player helps. She greets the player, loads the van, and says thank you. */
export class HouseMovingLover extends Loader {
  private readonly ST_INIT = 1;
  private readonly ST_THANKS = 7;
  private bPlayThanksOver = false;

  constructor(
    panel: MovingPanel,
    readonly loveHouseMovingId: number,
    at: Point,
  ) {
    const row = cfg.get_love_house_moving_db(loveHouseMovingId)!;
    super(panel, { spineId: cfg.get_plot_npc_db(row.npcId)?.spineId ?? '' }, at);
    const { FSM } = this;
    FSM.rgState(this.ST_INIT, () => this.tell(row.enterDialogGroup, () => FSM.setNextState(this.ST_WAIT)), null, null);
    FSM.rgState(this.ST_WAIT_OVER, () => FSM.setNextState(this.ST_THANKS), null, null);
    FSM.rgState(
      this.ST_THANKS,
      () =>
        this.tell(row.exitDialogGroup, () => {
          this.bPlayThanksOver = true;
        }),
      () => this.bPlayThanksOver && this.tryShowOver(),
      null,
    );
    this.begin(this.ST_INIT);
  }
  /** Says the lines of a group, one after the other. */
  private tell(group: number, done: () => void, bRestart = true): void {
    const line = game.mgrLove.randomOneDialogue(group, bRestart);
    if (line) this.panel.playDialogue(this, line.dialogue, HEAD, () => this.tell(group, done, false));
    else done();
  }
  protected count(): void {}
}
