/*
 * Runs the fire, the tools and the handing over of food, all on one shared map from place to food.
 * The brush or the automatic help turns raw food into oiled food; time turns oiled food done, and
 * raw or done food burnt. A tap uses the current tool, while a drag carries food to a guest or the
 * bin. Animations and drags last longer than a frame, so a tapped spice and a drop take effect
 * only if the same item still lies in its place.
 */
import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import { contains, type Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { type Held, isHeldOver, tapOrDrag } from '@/world/stage/stall';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';
import { dialog } from '@/zvframework/view/view';
import { BBQ_FOOD_STATE, type BBQFoodItem, NIGHT_BBQ_OPERATE_TYPE, type OperateType } from '../foodItem';
import { FoodPicture } from '../stall/FoodPicture';
import { BACK_ROW, GRILL_ROWS, type GrillRow, mayLieIn, rowOf, slots } from '../stall/grill';
import type { vNightBBQCustomer } from './vNightBBQCustomer';
import type prefab from './vNightBBQDialog.prefab';

const { cong_hua, zi_ran, la_jiao, you, hammer } = NIGHT_BBQ_OPERATE_TYPE;
const { first_put, put_oil, mature, burnt } = BBQ_FOOD_STATE;
const tips: Record<Exclude<OperateType, 0>, string> = {
  [cong_hua]: '点击烤架上的食物撒上葱花吧',
  [zi_ran]: '点击烤架上的食物撒上孜然吧',
  [la_jiao]: '点击烤架上的食物撒上辣椒吧',
  [you]: '点击烤架刷油吧',
  [hammer]: '谁敢造次？敲！',
};
/**
 * Also the order in which the automatic help adds spices.
 */
const SPICES = [cong_hua, zi_ran, la_jiao] as const;

/**
 * Seconds between two steps of the automatic help.
 */
const AUTO_INTERVAL = 0.3;
/** Seconds that a brush stroke takes. Less than `AUTO_INTERVAL`, or the player would be told they are too quick while 麦麦提 helps. */
const STROKE_SECONDS = 0.24;
const RING_SECONDS = 0.6;
/**
 * Name by which `turn` finds the ring again to remove it.
 */
const RING = 'done';
const GLOW = 0.8;
const SHAKE = 0.36;
const BITE_SECONDS = 0.3;
/** Dragged food is shown larger, so that the finger doesn't hide it. */
const DRAGGED_SCALE = 1.5;

/** The part of the grill that the player works with: food on the fire, tools, and handing food to guests. */
export abstract class BBQGrill extends dialog<typeof prefab>() {
  /**
   * Keyed by index into `slots`, 0 to 23; a missing key is a free place. The map keeps the order
   * in which food was laid, not the order of the places.
   */
  readonly foodItems = new Map<number, BBQFoodItem>();
  readonly customers = new Map<string, vNightBBQCustomer>();
  /**
   * 0 until the player picks a tool.
   */
  curOperateType: OperateType = 0;
  /**
   * Seconds of automatic help that are left. At 0 or below, the help is off.
   */
  restAutoCondimentTime = 0;
  private passedAutoPutTime = 0;
  /**
   * Keys of the tools now at work. A key joins place and tool, so two different spices can be
   * shaken over one food at the same time.
   */
  private readonly bInOperatePoses = new Set<string>();
  private readonly explained = new Set<OperateType>();
  /**
   * The guest lit up under the dragged food, who gets it on `drop`.
   */
  private willPutCustomer: vNightBBQCustomer | null = null;
  /**
   * Smoke of each place, made on first use and afterwards only switched on and off.
   */
  private readonly smokes = new Map<number, { normal: Node; bad: Node }>();

  abstract isHaveBigStomachking(): boolean;
  protected abstract isRunning(): boolean;

  // ——— food on the grill

  /** Lays a raw food on the first free place that takes it. */
  setWillPutFoodId(foodId: number): void {
    const { putType } = cfg.get_night_BBQ_food_db(foodId)!;
    // Places are tried from the back row forwards, so a food with `putType` 2 starts at slot 8. If
    // no place is free, the index is −1 and nothing is laid.
    const slot = slots.findIndex(({ row }, i) => !this.foodItems.has(i) && mayLieIn(putType, row));
    if (slot < 0) return;
    const asLaid = { foodId, condiments: [], state: first_put };
    const foodNode = this.nodeFoodPa.addChild(new FoodPicture(asLaid));
    const { x, y } = slots[slot]!;
    foodNode.setPosition(x, y + 26);
    tween(foodNode).to(0.16, { y }, ease.quadIn).start();
    this.foodItems.set(slot, { ...asLaid, curStatePassTime: 0, foodNode });
    game.mgrSound.play(SOUND.grillLay);
    this.updateSmoke(slot);
  }
  private takeAway(slot: number): void {
    this.foodItems.get(slot)?.foodNode?.destroy();
    this.foodItems.delete(slot);
    // Has to follow the deletion, or the smoke would still find the food and stay on.
    this.updateSmoke(slot);
  }
  private refreshBakeUi(slot: number): void {
    const item = this.foodItems.get(slot);
    if (item) item.foodNode?.show(item);
  }
  /**
   * Time starts again at 0 in each state, so done food gets its full `burntNeedTime` however long
   * it cooked. The ring belongs to done food and goes with any change.
   */
  private turn(slot: number, item: BBQFoodItem, state: BBQFoodItem['state']): void {
    item.state = state;
    item.curStatePassTime = 0;
    item.foodNode?.getChildByName(RING)?.destroy();
    this.refreshBakeUi(slot);
  }

  // ——— the fire

  protected updateFoodItems(dt: number): void {
    const bKing = this.isHaveBigStomachking();
    for (const [slot, item] of this.foodItems) {
      const { wellNeedTime, burntNeedTime } = cfg.get_night_BBQ_food_db(item.foodId)!;
      // Burnt is the last state, so its time no longer counts.
      if (item.state === burnt) continue;
      item.curStatePassTime += dt;
      if (item.state === put_oil) {
        // Counts the frame a second time while the king is there: a food with a `wellNeedTime` of
        // 10 is done after about 5 seconds. Burning isn't sped up.
        if (bKing) item.curStatePassTime += dt;
        if (item.curStatePassTime < wellNeedTime) continue;
        this.turn(slot, item, mature);
        // Comes after `turn`, which would remove the ring again.
        this.ringRound(item.foodNode!);
      } else if (item.curStatePassTime >= burntNeedTime) {
        this.turn(slot, item, burnt);
        game.mgrSound.play(SOUND.grillBurnt);
      }
    }
  }
  /** Shows dark smoke over burnt food, and over food that has used up half of its time until it burns. */
  protected updateSmoke(slot: number): void {
    const item = this.foodItems.get(slot);
    const smoke = this.smokes.get(slot) ?? this.lightSmoke(slot);
    const isLate = item !== undefined && item.curStatePassTime >= cfg.get_night_BBQ_food_db(item.foodId)!.burntNeedTime / 2;
    // Oiled food is left out because its time counts towards being done, not towards burning.
    // Burnt food is recognised by its state, since `turn` has set its time back to 0.
    const bBad = item?.state === burnt || (isLate && item?.state !== put_oil);
    smoke.bad.active = item !== undefined && bBad;
    smoke.normal.active = item !== undefined && !bBad;
  }
  private lightSmoke(slot: number): { normal: Node; bad: Node } {
    const { x, y } = slots[slot]!;
    // Each puff climbs 20 units, from y + 26 to y + 46, fading in and then out. The dark smoke
    // does so in 1.1 seconds instead of 1.6.
    const rising = (path: string, seconds: number): Node => {
      const node = this.nodeSmokes.addChild(picture(path)).setPosition(x, y + 34);
      tween(node)
        .set({ y: y + 26, opacity: 60 })
        .to(seconds * 0.4, { y: y + 34, opacity: 220 })
        .to(seconds * 0.6, { y: y + 46, opacity: 0 })
        .repeat()
        .start();
      return node;
    };
    const smoke = { normal: rising('game/barbecue/smoke', 1.6), bad: rising('game/barbecue/badSmoke', 1.1) };
    this.smokes.set(slot, smoke);
    return smoke;
  }
  /** Lets finished food glow until it burns, so that the player doesn't overlook it. */
  private ringRound(food: Node): void {
    game.mgrSound.play(SOUND.grillDone);
    const ring = food.addChild(picture('game/barbecue/ring'));
    ring.name = RING;
    ring.scale = 0.4;
    tween(ring)
      .to(RING_SECONDS * 0.4, { scaleX: 1, scaleY: 1 }, ease.backOut)
      .to(RING_SECONDS * 0.6, { scaleX: GLOW, scaleY: GLOW, opacity: 170 })
      .start();
  }

  // ——— tools

  changeOperateType(tool: Exclude<OperateType, 0>): void {
    // Comes before the early return, so choosing the same tool again also ends the wait for its
    // last stroke. A doubled shake still can't add a spice twice, because the callback in
    // `tryOperateBake` checks for it.
    this.bInOperatePoses.clear();
    if (tool === this.curOperateType) return;
    this.curOperateType = tool;
    // Each tool is explained only once.
    if (!this.explained.has(tool)) game.mgrTip.showMsgTip(tips[tool]);
    this.explained.add(tool);
    this.refreshOperateBtns();
  }
  protected refreshOperateBtns(): void {
    // The tool's number is part of the node's name, so a new tool needs a matching node in the
    // prefab.
    for (const tool of [cong_hua, zi_ran, la_jiao, you, hammer]) this[`nodeActive${tool}`].active = tool === this.curOperateType;
  }
  /**
   * Shows the tool at work, then calls `done`. While the same tool is still at work there, returns false and tells the player that they are too
   * quick.
   */
  private playCondimentAnim(target: Point, key: string, tool: OperateType, done: () => void): boolean {
    if (this.bInOperatePoses.has(key)) return game.mgrTip.refuse('动作太快了！');
    this.bInOperatePoses.add(key);
    const node = this.nodeOperation.addChild(picture(tool === you ? 'game/barbecue/brush' : `game/barbecue/jar${tool}`));
    // `target` is in world coordinates, because food, rows and tools hang from different nodes.
    const { x, y } = this.nodeOperation.toLocal(target);
    const end = () => {
      node.destroy();
      this.bInOperatePoses.delete(key);
      done();
    };
    if (tool === you) {
      game.mgrSound.play(SOUND.grillOil);
      node.scale = 1.3;
      // The brush sweeps 690 units, from 340 left of the target to 350 right of it, which covers
      // the 7 × 89 = 623 units between the first and last place of a row.
      node.setPosition(x - 340, y + 18);
      tween(node)
        .to(STROKE_SECONDS, { x: x + 350 }, ease.sineInOut)
        .call(end)
        .start();
    } else {
      game.mgrSound.play(SOUND.grillSpice);
      node.setPosition(x + 10, y + 44);
      node.angle = 150;
      // Four moves of 0.09 seconds make up the 0.36 of `SHAKE`. They cancel out, so the jar ends
      // at the height where it began.
      tween(node)
        .by(SHAKE / 4, { y: -9 })
        .by(SHAKE / 4, { y: 9 })
        .repeat(2)
        .call(end)
        .start();
    }
    return true;
  }
  /**
   * Takes raw food only, so another stroke doesn't set oiled or done food back.
   */
  private oilRow(row: GrillRow): void {
    for (const [slot, item] of this.foodItems) if (rowOf(slot) === row && item.state === first_put) this.turn(slot, item, put_oil);
  }
  private rowMiddle(row: GrillRow): Point {
    return this[`nodeGrill${row}`].toWorld();
  }
  private slotMiddle(slot: number): Point {
    return this.nodeFoodPa.toWorld(slots[slot]!);
  }
  private tryOperateBake(slot: number): void {
    const tool = this.curOperateType;
    // Past this point the tool is a spice: `onTap` deals with the brush and the hammer itself.
    if (tool === 0) return;
    const item = this.foodItems.get(slot);
    if (!item) {
      game.mgrTip.showMsgTip('需要先放烧烤哦！');
      return;
    }
    // Food in the back row takes no spice, neither by hand nor from the automatic help.
    if (rowOf(slot) === BACK_ROW) return;
    this.playCondimentAnim(this.slotMiddle(slot), `posIndex${slot}_${tool}`, tool, () => {
      // During the shake the food may have been served, thrown away or replaced, or the automatic
      // help may have added this spice. Comparing the objects tells a new food in this place from
      // the old one.
      if (this.foodItems.get(slot) !== item || item.condiments.includes(tool)) return;
      item.condiments.push(tool);
      this.refreshBakeUi(slot);
    });
  }

  // ——— touches

  protected registerFoodDrag(): void {
    tapOrDrag(
      this.nodeOperation,
      (at) => this.onTap(at),
      (at) => this.pickUp(at),
    );
  }
  /**
   * Needs the children of `nodeBakePoses` in the same order as `slots`. Returns −1 outside all
   * places.
   */
  private slotAt(at: Point): number {
    return this.nodeBakePoses.children.findIndex((pose) => contains(pose.worldBounds, at));
  }
  /**
   * Finds the first guest at this point who can take food now. The king and guests who have just
   * been hit are passed over.
   */
  private customerAt(at: Point): vNightBBQCustomer | undefined {
    return [...this.customers.values()].find((customer) => customer.isValid && customer.isCanPutFood() && customer.isInHitArea(at));
  }
  private onTap(at: Point): void {
    // A drag hides the food that it lifts. This comes before the check below, so food is shown
    // again even when the night isn't running.
    for (const { foodNode } of this.foodItems.values()) if (foodNode) foodNode.active = true;
    if (!this.isRunning()) return;
    if (this.curOperateType === hammer) {
      const customer = this.customerAt(at);
      // The guest decides whether the blow counts; if it doesn't, no hammer appears.
      if (customer?.doAttack()) this.strike(customer);
      return;
    }
    if (this.curOperateType === you) {
      const row = GRILL_ROWS.find((one) => contains(this[`nodeGrill${one}`].worldBounds, at));
      // The oil takes effect at the end of the stroke, on whatever is raw in the row by then.
      if (row) this.playCondimentAnim(this.rowMiddle(row), `row${row}_${you}`, you, () => this.oilRow(row));
    } else {
      const slot = this.slotAt(at);
      if (slot >= 0) this.tryOperateBake(slot);
    }
    // With anything but the hammer, a tap on a guest who can take food brings up one of their
    // opening lines.
    this.customerAt(at)?.showEnterPaoPao();
  }
  private strike(customer: vNightBBQCustomer): void {
    const at = this.nodeOperation.toLocal(customer.toWorld({ x: 0, y: 110 }));
    const burst = this.nodeGround.addChild(picture('game/barbecue/burst'), customer.zIndex - 1).setPosition(customer.x, customer.y + 90);
    burst.scale = 0;
    const tool = this.nodeOperation.addChild(picture('game/barbecue/hammer')).setPosition(at.x - 96, at.y + 10);
    tool.angle = 30;
    tween(tool)
      .to(0.07, { angle: -64 }, ease.quadIn)
      .call(() => {
        game.mgrSound.play(SOUND.hammer);
        CustomTween.shake(this.nodeScene);
      })
      .delay(0.3)
      .to(0.14, { angle: 10, opacity: 0 })
      .removeSelf()
      .start();
    // Waits 0.07 seconds, as long as the hammer swings, so that the burst appears with the blow.
    tween(burst).delay(0.07).to(0.08, { scaleX: 1, scaleY: 1 }, ease.backOut).delay(0.36).to(0.12, { opacity: 0 }).removeSelf().start();
  }

  /**
   * Returns null for an empty place. A lifted food stays in `foodItems`, so it goes on cooking,
   * may burn in the player's hand and can still be eaten by the king.
   */
  private pickUp(at: Point): Held | null {
    const slot = this.slotAt(at);
    const item = this.foodItems.get(slot);
    if (!item) return null;
    const copy = new FoodPicture(item);
    copy.scale = DRAGGED_SCALE;
    const isThere = () => this.foodItems.get(slot) === item;
    return {
      copy,
      over: (point) => {
        // Draws the copy again, since the food may have become done or burnt during the drag.
        copy.show(item);
        if (isThere()) item.foodNode!.active = false;
        else copy.opacity = 0;
        // Over the bin no guest lights up, so the bin wins where the two overlap.
        this.refreshPutAreaActive(isHeldOver(this.nodeTrashCan, point) ? undefined : point);
      },
      drop: (point) => {
        // Has to be read before `refreshPutAreaActive()` below, which sets `willPutCustomer` to
        // null.
        const customer = this.willPutCustomer;
        const bBin = isHeldOver(this.nodeTrashCan, point);
        this.nodeTrashCan.scale = 1;
        this.refreshPutAreaActive();
        if (!isThere()) return;
        if (bBin) {
          game.mgrSound.play(SOUND.wrong);
          this.takeAway(slot);
        } else if (customer?.isValid && customer.isCanPutFood()) {
          // The food leaves the grill whether or not it was the right one, so a mistake costs the
          // player a piece.
          customer.tryMatchFood(item);
          this.takeAway(slot);
        } else item.foodNode!.active = true;
      },
    };
  }
  /** Highlights the guest who would get the dragged food if it were dropped at this point. */
  private refreshPutAreaActive(at?: Point): void {
    const customer = at ? (this.customerAt(at) ?? null) : null;
    if (customer === this.willPutCustomer) return;
    if (this.willPutCustomer?.isValid) this.willPutCustomer.lightUp(false);
    customer?.lightUp(true);
    this.willPutCustomer = customer;
  }

  // ——— automatic seasoning

  protected tryAutoPutCondiment(dt: number): void {
    if (this.restAutoCondimentTime <= 0) return;
    this.restAutoCondimentTime -= dt;
    this.passedAutoPutTime += dt;
    if (this.passedAutoPutTime < AUTO_INTERVAL) return;
    // Drops the remainder, so even a long frame leads to just one step.
    this.passedAutoPutTime = 0;
    this.doAutoPutCondition();
  }
  private doAutoPutCondition(): void {
    // Sorts by place, since the map is in the order of laying.
    const inOrder = [...this.foodItems].sort(([a], [b]) => a - b);
    const raw = inOrder.find(([, { state }]) => state === first_put);
    if (raw) {
      const row = rowOf(raw[0]);
      // The oil takes effect at once and the stroke is only shown, hence the empty callback. While
      // any raw food is left, no spice is added.
      this.oilRow(row);
      this.playCondimentAnim(this.rowMiddle(row), `row${row}_${you}`, you, () => {});
      return;
    }
    for (const [slot, item] of inOrder) {
      // Food that lacks all three spices gets them in the order of `SPICES`, one in each step.
      // Food that has them all is skipped.
      const spice = rowOf(slot) === BACK_ROW ? undefined : SPICES.find((one) => !item.condiments.includes(one));
      if (!spice) continue;
      // Added before the animation, because the shake takes 0.36 seconds and the next step can
      // come after 0.3: it would otherwise choose the same spice again.
      item.condiments.push(spice);
      this.playCondimentAnim(this.slotMiddle(slot), `posIndex${slot}_${spice}`, spice, () => this.refreshBakeUi(slot));
      return;
    }
  }

  // ——— the king takes food from the grill

  tryEatAllFood(mouth: Point, king: vNightBBQCustomer): void {
    for (const [slot, item] of this.foodItems) {
      if (item.state !== mature || !king.isFoodCanEat(item.foodId)) continue;
      // Counts the piece before the bite is shown, so the next food in this loop already meets the
      // lower amount. If one piece is wanted and two are done, the second stays on the grill.
      const wish = king.eatFood(item.foodId);
      if (wish < 1) continue;
      const { foodNode } = item;
      this.foodItems.delete(slot);
      this.updateSmoke(slot);
      if (!foodNode) continue;
      // The player may be dragging this food, which hides it in its place.
      foodNode.active = true;
      stopTweens(foodNode);
      const { x, y } = this.nodeFoodPa.toLocal(mouth);
      tween(foodNode)
        .to(BITE_SECONDS, { x, y, angle: 200 }, ease.quadIn)
        .call(() => {
          foodNode.destroy();
          // The king may have gone during the bite.
          if (king.isValid) king.refreshRequestUi(wish as 1 | 2 | 3);
        })
        .start();
    }
  }
}
