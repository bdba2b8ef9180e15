/*
 * Runs a restaurant meal from the waiter's entrance to the end of the countdown, while subclasses
 * supply the figures, the lines and the ending. Callbacks pass control along: greeting, first
 * talk, order, serving, and then talks that repeat until the time is up. The talks share the id of
 * the current line, and the order and the serving share the list of chosen dishes. Speech bubbles
 * are kept by speaker and placed anew in every frame, independently of these steps.
 */
import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import { engine } from '@/engine/engine';
import type { Point } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { stopTweens, type Tween, tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { lean, roomOf, spoken } from '@/kit/speech';
import { Condition } from '@/world/condition/Condition';
import { game } from '@/zvframework/game';
import type { Spine } from '@/zvframework/Spine';
import { Timer } from '@/zvframework/Timer';
import { clamp } from '@/zvframework/tools/data';
import { randomGotArrayDatas, randomOne } from '@/zvframework/tools/random';
import { dialog } from '@/zvframework/view/view';
import type { TableLine } from '../rows';
import type { vRestaurantDateMenu } from '../views/vRestaurantDateMenu';
import type { DinnerTable } from './dinnerTable';

/**
 * Seconds for each walk of the waiter, whatever the distance.
 */
const WALK = 3;
const AWAY = 400;
/**
 * The width is also the spacing of the dishes on the table.
 */
const DISH = { width: 58, height: 40 } as const;
/** Scale of the dishes on the waiter's tray, so that they look as large as on the table. */
const ON_TRAY = 1 / 1.4;
const POP = 0.3;
/**
 * `stays`: seconds before a bubble shrinks. `near`: distance within which a neighbour's bubble
 * makes room. `edge`: margin to the sides of the screen.
 */
const BUBBLE = { stays: 3.6, above: 1000, near: 420, edge: 12 } as const;
const NEXT_LINE = 1.5;
/** The hour from which it is dark outside. */
const EVENING = 18;

/** A person at the table, with the colour of the speech bubbles. */
export interface Seat {
  node: Node;
  spine: Spine;
  paper: number;
}
export const PAPER = { white: 0xffffff, rose: 0xffe3e8, yellow: 0xfff0c8, blue: 0xdff0ff } as const;

/** A meal at a restaurant: the waiter, the order, and the talks at the table. */
export abstract class Dinner extends dialog<DinnerTable, { restaurantId: number }>() {
  restaurantId = 0;
  /**
   * Kept in the order of choosing, which decides the stacking on the tray and the places on the
   * table.
   */
  readonly selectedMenuIds: number[] = [];
  readonly totalDateDuration = 20;
  dateLeftTime = this.totalDateDuration;
  /** Speech bubbles by speaker. `offsetY`: height above the speaker. `up`: how far the bubble has moved up to make room for a neighbour's. */
  readonly dialogues = new Map<Node, { node: Node; offsetY: number; up: number }>();
  curPlayingDialogueId = 0;
  /**
   * Set only while the menu waits for an order, so it also tells whether clicks on dishes count.
   */
  private orderCallback: (() => void) | null = null;
  /** `offered`: topics on the two buttons. `chainCallback`: called after the talk. */
  private offered: number[] = [];
  private chainCallback: () => void = () => {};
  private waiterOriginX = 0;
  private waiterOriginY = 0;

  protected abstract readonly says: { greeting: string; enjoy: string };
  /** `waiter`: scale of the waiter. `bubble`: height of the bubbles above the speakers. `dishes`: y of the dishes. */
  protected abstract readonly look: { waiter: number; bubble: number; dishes: number };
  /** The picture of the room by day, for restaurants that are also open at noon. */
  protected readonly byDay: string = '';
  protected abstract createRole(): void;
  protected abstract lineOf(id: number): TableLine | undefined;
  protected abstract seatOf(player: number): Seat;
  protected abstract topics(): { startDialogueIds: readonly number[]; normalChatDialogues: readonly number[] } | undefined;
  /** Called when the meal is over. */
  protected abstract endDate1(): void;
  /** Called when the restaurant has no dishes. */
  protected abstract leaveHungry(): void;
  /**
   * Called for each line played, except one that opens the menu.
   */
  protected onLine(_line: TableLine): void {}
  protected showTime(): void {}

  override _isFullscreenDialog(): boolean {
    return true;
  }
  override onResourceLoaded(): void {
    this.bFullScreen = true;
    // From 18 o'clock, or without a picture for the day, the room keeps the background of the
    // stage.
    if (this.byDay && game.mgrGameTimer.getHour() < EVENING) {
      this.nodeBg01.removeAllChildren();
      this.nodeBg01.addChild(picture(`game/dinner/${this.byDay}`));
    }
    this.restaurantId = this.context.restaurantId;
    // Each cell asks for its selection when it is filled, so refreshing the active cells is enough
    // after a click.
    this.nodeMenuList.setCells('vRestaurantDateMenu', (cell: vRestaurantDateMenu, menuId: number) =>
      cell.fillData(menuId, this.isSelected(menuId), (id) => this.onClickItem(id)),
    );
    this.createRole();
    this.waiterIn();
  }
  override update(): void {
    this.updateTips();
  }
  protected later(seconds: number, what: () => void, node: Node = this): void {
    Timer.callLater(seconds, what, node);
  }

  // ——— the waiter

  /** Lets the waiter walk. Returns the tween, to which the next step is chained. */
  protected waiterWalks(to: Point, bToTable: boolean): Tween<Node> {
    const { nodeWaiter, waiterSkeleton, look } = this;
    nodeWaiter.scaleX = bToTable ? -look.waiter : look.waiter;
    // The walking motion isn't ended by the tween; whoever lets the waiter stop at the table must
    // show another one.
    waiterSkeleton.show('waiter', 'walk');
    return tween(nodeWaiter).to(WALK, { x: to.x, y: to.y });
  }
  protected get waiterPlace(): Point {
    return { x: this.waiterOriginX, y: this.waiterOriginY };
  }
  private get door(): Point {
    return { x: this.waiterOriginX - AWAY, y: this.waiterOriginY };
  }
  protected waiterSays(words: string): void {
    this.playBubble(this.nodeWaiter, words);
  }
  private waiterIn(): void {
    const { nodeWaiter, look } = this;
    // The place is noted before he is moved, since the door and all later walks are reckoned from
    // it.
    this.waiterOriginX = nodeWaiter.x;
    this.waiterOriginY = nodeWaiter.y;
    nodeWaiter.scaleY = look.waiter;
    nodeWaiter.x -= AWAY;
    nodeWaiter.active = true;
    this.waiterWalks(this.waiterPlace, true)
      .call(() => {
        this.waiterSkeleton.show('waiter', 'idle');
        this.waiterSays(this.says.greeting);
      })
      .delay(2)
      .call(() => this.startFirstDialogue())
      .start();
  }
  private waiterOutForOrder(): void {
    this.waiterSays('收到你的点单, 请稍等...');
    this.later(
      1,
      () =>
        this.waiterWalks(this.door, false)
          .delay(0.5)
          .call(() => this.waiterServe())
          .start(),
      this.nodeWaiter,
    );
  }
  private waiterServe(): void {
    const { nodeWaiter, nodeWaiterServe } = this;
    const dishes = this.selectedMenuIds.map((menuId, i) => {
      // The dishes hang on the waiter and travel with him, each 10 units above the one before.
      const dish = nodeWaiter.addChild(dishOf(menuId), i).setPosition(-20, 40 + 10 * i);
      dish.scale = ON_TRAY;
      return dish;
    });
    this.waiterWalks(nodeWaiterServe.position, true)
      .call(() => {
        this.waiterSkeleton.show('waiter', 'idle');
        for (const [i, dish] of dishes.entries()) this.land(dish, i, dishes.length);
      })
      .start();
  }
  /** Puts a dish on the table. The last one ordered lands first. */
  private land(dish: Node, i: number, n: number): void {
    // The position is read while the dish still hangs on the waiter, so that it stays in place
    // when its parent changes.
    const from = this.nodeRoot.toLocal(dish.toWorld());
    dish.removeFromParent();
    this.nodeRoot.addChild(dish, i).setPosition(from.x, from.y);
    dish.scale = 1;
    tween(dish)
      .delay(0.5 * (n - 1 - i))
      .jump(0.5, { x: (i - (n - 1) / 2) * DISH.width, y: this.look.dishes }, 50)
      .call(() => {
        // The first dish lands last, so the meal starts once, with everything on the table. At
        // least one dish is needed, which `onTouchButtonOrder` ensures.
        if (i === 0) this.served();
      })
      .start();
  }
  private served(): void {
    this.waiterSays(this.says.enjoy);
    this.waiterOut();
    this.startDate();
    this.startMiddleDialogue();
  }
  private waiterOut(): void {
    this.later(1, () => this.waiterWalks(this.door, false).start(), this.nodeWaiter);
  }

  // ——— the talks

  private startFirstDialogue(): void {
    const first = randomOne(this.passing(this.topics()?.startDialogueIds));
    // If the player hasn't ordered during the talk, the menu opens now.
    const order = () => (this.selectedMenuIds.length > 0 ? this.waiterOutForOrder() : this.showMenus(() => this.waiterOutForOrder()));
    if (first) this.offer([first], order);
    else order();
  }
  private startMiddleDialogue(): void {
    const topics = randomGotArrayDatas(this.passing(this.topics()?.normalChatDialogues), 2);
    // The time is checked only between talks. A talk under way at zero is still finished, and
    // topics already offered wait for a touch.
    const goOn = () => (this.dateLeftTime > 0 ? this.startMiddleDialogue() : this.endDate1());
    if (topics.length > 0) this.offer(topics, goOn);
    else this.later(this.dateLeftTime, () => this.endDate1());
  }
  /** Returns the lines whose conditions hold, or all if none does. */
  private passing(ids: readonly number[] = []): number[] {
    // Ids without a row must go even from the fallback, as `offer` reads the title without a
    // check.
    const known = ids.filter((id) => this.lineOf(id));
    const fitting = known.filter((id) => Condition.holds(this.lineOf(id)!.condition, `dialogue ${id}`));
    return fitting.length > 0 ? fitting : known;
  }
  private offer(ids: number[], callback: () => void): void {
    this.offered = ids;
    this.chainCallback = callback;
    const buttons = [
      { node: this.buttonLeft.node, label: this.labelLeftButton },
      { node: this.buttonRight.node, label: this.labelRightButton },
    ];
    for (const [i, { node, label }] of buttons.entries()) {
      // A single topic shows the left button only.
      node.active = ids[i] !== undefined;
      if (!node.active) continue;
      label.string = this.lineOf(ids[i]!)!.title ?? '……';
      popIn(node);
    }
  }
  private choose(i: number): void {
    const id = this.offered[i];
    if (id === undefined) return;
    // Emptied at once, so that a second touch finds no id and can't start another talk.
    this.offered = [];
    this.buttonLeft.node.active = false;
    this.buttonRight.node.active = false;
    this.curPlayingDialogueId = id;
    this.playDialogue(this.chainCallback);
  }
  onTouchButtonLeft(): void {
    this.choose(0);
  }
  onTouchButtonRight(): void {
    this.choose(1);
  }

  /** Plays the current line and all that follow it. */
  playDialogue(callback: () => void): void {
    const line = this.lineOf(this.curPlayingDialogueId);
    if (!line) {
      callback();
      return;
    }
    const { node, spine, paper } = this.seatOf(line.player);
    this.playBubble(node, line.dialogue, this.look.bubble, paper);
    for (const [i, effect] of (line.effect ?? []).entries()) {
      if (effect === 'MENU') {
        // The talk pauses until the order is given. Effects listed after this one are skipped, and
        // so is `onLine`.
        this.showMenus(() => this.goNexts(line, callback));
        return;
      }
      // `effectParam` runs parallel to `effect`: the parameters of the second effect are at index
      // 1.
      if (effect === 'PLAY_ANIM') spine.play(line.effectParam?.[i]?.[0] ?? 'sit');
    }
    this.onLine(line);
    // A delay of 0 counts as none and gives 1.5 seconds.
    this.later(line.nextDelay || NEXT_LINE, () => this.goNexts(line, callback));
  }
  private goNexts({ nextIds = [] }: TableLine, callback: () => void): void {
    // Unlike in `passing`, lines whose conditions fail are no fallback here: if nothing fits, the
    // id becomes 0, and the talk ends as long as no row has that id.
    const fitting = nextIds.filter((id) => Condition.holds(this.lineOf(id)?.condition, `dialogue ${id}`));
    this.curPlayingDialogueId = randomOne(fitting) ?? 0;
    this.playDialogue(callback);
  }

  /** Shows a speech bubble that follows its speaker, who has one at a time. */
  playBubble(owner: Node, words: string, offsetY = this.look.bubble, paper: number = PAPER.white): void {
    this.hush(owner);
    const bubble = spoken(words, paper);
    this.nodeRoot.addChild(bubble, BUBBLE.above);
    for (const [neighbour, said] of this.dialogues) {
      if (neighbour === owner || !said.node.isValid || Math.abs(neighbour.x - owner.x) > BUBBLE.near) continue;
      // The lifts add up: a silent neighbour's bubble rises again with each new bubble beside it.
      said.up += roomOf(bubble).height;
    }
    this.dialogues.set(owner, { node: bubble, offsetY, up: 0 });
    this.updateTips();
    popIn(bubble).delay(BUBBLE.stays).to(POP, { scaleX: 0.001, scaleY: 0.001 }).removeSelf();
  }
  protected hush(owner: Node): void {
    this.dialogues.get(owner)?.node.destroy();
    this.dialogues.delete(owner);
  }
  /** Keeps the bubbles above their speakers, and within the screen. */
  private updateTips(): void {
    for (const [owner, { node, offsetY, up }] of this.dialogues) {
      // Bubbles remove themselves after a while, so their entries are cleared here. A Map allows
      // deleting during its own loop.
      if (!node.isValid) {
        this.dialogues.delete(owner);
        continue;
      }
      const at = owner.toWorld();
      const { x, y } = this.nodeRoot.toLocal(at);
      node.setPosition(x, y + offsetY);
      const half = roomOf(node).width / 2 + BUBBLE.edge;
      // A speaker at 50 with a bubble 200 wide needs 100 + 12 units to the left, so the bubble
      // leans 62 to the right. A speaker at or beyond the left edge gets no shift.
      lean(node, at.x > 0 ? clamp(at.x, half, engine.width - half) - at.x : 0, up);
    }
  }

  // ——— the order

  private showMenus(callback: () => void): void {
    // Dishes without a row are dropped, since `dishOf` relies on one. An unknown restaurant counts
    // as one without dishes.
    const menus = (cfg.get_restaurant_db(this.restaurantId)?.menus ?? []).filter((id) => cfg.get_love_restaurant_menu_db(id));
    if (menus.length === 0) {
      this.waiterSays('实在对不住，今天灶没开火。');
      this.later(BUBBLE.stays, () => this.leaveHungry());
      return;
    }
    this.orderCallback = callback;
    this.nodeMenu.active = true;
    this.nodeMenuList.setDatas(menus);
  }
  isSelected(menuId: number): boolean {
    return this.selectedMenuIds.includes(menuId);
  }
  onClickItem(menuId: number): void {
    if (!this.orderCallback) return;
    if (this.isSelected(menuId)) this.selectedMenuIds.splice(this.selectedMenuIds.indexOf(menuId), 1);
    else this.selectedMenuIds.push(menuId);
    this.nodeMenuList.refreshActiveCells();
  }
  onTouchButtonOrder(): void {
    const { orderCallback } = this;
    if (!orderCallback) return;
    if (this.selectedMenuIds.length === 0) {
      this.waiterSays('您还没有点菜哦');
      return;
    }
    // Cleared before the call, so that a second touch can't send the waiter off twice.
    this.orderCallback = null;
    this.nodeMenu.active = false;
    orderCallback();
  }

  /** Starts the countdown of the meal. */
  private startDate(): void {
    const tick = 0.1;
    this.showTime();
    Timer.callLoop(
      tick,
      (timer) => {
        // Rounding to tenths stops errors from piling up, so that the test for exactly 0 succeeds:
        // 0.3 - 0.1 gives 0.19999999999999998, which becomes 0.2.
        this.dateLeftTime = Math.max(0, Math.round((this.dateLeftTime - tick) * 10) / 10);
        this.showTime();
        if (this.dateLeftTime === 0) timer.stop();
      },
      this,
    );
  }
}

function popIn(node: Node): Tween<Node> {
  stopTweens(node);
  node.scale = 0.01;
  // The tween is already running when it is returned; `playBubble` chains the later shrinking to
  // it.
  return tween(node).to(POP, { scaleX: 1, scaleY: 1 }, ease.backOut).start();
}

function dishOf(menuId: number): Node {
  const dish = new Node('dish').setContentSize(DISH.width, DISH.height);
  dish.addChild(picture('game/dinner/plate')).setPosition(0, -12);
  dish.addChild(picture(cfg.get_love_restaurant_menu_db(menuId)!.icon_small, { width: 34, height: 34 })).setPosition(0, 4);
  return dish;
}
