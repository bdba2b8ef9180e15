/*
 * Runs the making of a pancake as a state machine: batter, egg, free choice of the rest, rolling
 * up, brushing, and the flight to a customer or a kept place. Clicks start animations, and the end
 * of an animation moves the machine on, so the steps can't overtake each other. Heat rises during
 * the egg and free steps and burns the pancake at 1. `refresh` picks the order to work towards
 * from the counter's list of open wishes and lights the boxes for it. Tweens and states both
 * advance only through `update`.
 */
import { cfg } from '@/cfg';
import { GUIDE, ITEM_REASON_DB_ID } from '@/cfgIds';
import { ease } from '@/engine/easing';
import type { Point } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { type Tween, tween } from '@/engine/tween';
import { picture, words } from '@/kit/build';
import { color } from '@/kit/style';
import { game } from '@/zvframework/game';
import { SFSM } from '@/zvframework/SFSM';
import { SOUND } from '@/zvframework/sounds';
import { cakeFood, type FoodItem, generateCakeNeedNode, isCake, isFoodItemSame } from '../foodItem';
import type { vBreakfastStandDialog } from '../views/vBreakfastStandDialog';

/**
 * The usual course runs from 1 to 7 and then back to 2. State 8 holds a finished pancake for which
 * there is no room, and 9 is reached from 3 or 4 by too much heat. The order of the numbers
 * matters, because `smokes` tests a range.
 */
const CAKE_FSM = {
  ST_INIT_CAKE: 1,
  ST_PUT_MIAN: 2,
  ST_PUT_EGG: 3,
  ST_PUT_FREE: 4,
  ST_ROLL_CAKE: 5,
  ST_FINISH_CAKE: 6,
  ST_CAKE_FLY: 7,
  ST_WAIT_CAKE_FLY: 8,
  ST_OVERTIME: 9,
} as const;

/**
 * These are the `type` values of the material rows. The gap skips 4, sauce, which needs no rule of
 * its own here.
 */
const [BATTER, EGG, FILLING, , MEAT] = [1, 2, 3, 4, 5] as const;
/** How many of a kind fit on a pancake. Fillings and sauces have no limit: each can be added once. */
const materialNeedNumInfo: Record<number, number> = { [BATTER]: 1, [EGG]: 1, [MEAT]: 1 };
const REST = { x: 0, y: 16 } as const;
/**
 * Seconds of heating until the batter burns if no egg follows. The next value does the same for
 * the step after the egg.
 */
const waitEggTime = 15;
const waitMaterialTime = 15;
/** Highest heat during the lesson, so that nothing burns; 1 burns. */
const LESSON_HEAT = 0.8;
/** The pancake is praised as golden if it is rolled up within this heat. */
const GOLDEN = { from: 0.15, to: 0.6 } as const;

/** Seconds that a beginner takes for a pancake. */
const BEGINNER_TIME = 9;
const FLIGHT_TIME = 0.3;
/**
 * Applied on top of `ROLLED_SCALE`, so a pancake lands in a kept place at 2.4 × 0.5 = 1.2 times
 * the size of its picture.
 */
const KEPT_SCALE = 0.5;
/** Size of the finished pancake on the griddle, relative to its picture in an order. */
const ROLLED_SCALE = 2.4;
const HANDS = { left: { x: -168, y: -52 }, right: { x: 168, y: -52 } } as const;

/** Returns the colour of the batter, from white to brown. `part`: heat from 0 to 1. */
function baked(part: number): number {
  // The batter stays white up to a heat of 0.25. At 0.625, `t` is 0.5 and the colour is halfway:
  // red 226, green 191, blue 163.
  const t = Math.max(0, part - 0.25) / 0.75;
  const mix = (white: number, brown: number) => Math.round(white + (brown - white) * t);
  return (mix(255, 196) << 16) | (mix(255, 126) << 8) | mix(255, 70);
}

/** The griddle: makes one pancake at a time, with fifteen seconds for each step. It pauses with the stall. */
export class Griddle {
  readonly FSM = new SFSM();
  /**
   * Materials by kind that have already landed on the pancake. `laid` also holds the one still on
   * its way.
   */
  addedMaterials: Record<number, number[]> = {};
  /**
   * True from the click on a material until it has landed. Meanwhile further materials and rolling
   * up are refused, and the heat stands still.
   */
  bInAnim = false;
  cakeFoodItem: FoodItem | null = null;
  /** Materials on the griddle, with the one that is being put on. */
  private laid: number[] = [];
  /** The customer's pancake that is being made now. */
  private wish: FoodItem | undefined;
  /**
   * Seconds of heating in the current step, without the time that animations take.
   */
  private passed = 0;
  /**
   * From 0 to 1. It keeps its last value after rolling up, because `finish` needs it to judge the
   * colour.
   */
  private heat = 0;
  /**
   * Pictures lying on the griddle, in the order they were added, including the rolled pancake.
   * `clearLayers` destroys them.
   */
  private readonly layers: Node[] = [];
  /** Running tweens. They are advanced by `update`, so that they pause with the stall. */
  private moving: Tween<Node>[] = [];
  private readonly left: Node;
  private readonly right: Node;

  constructor(private readonly stall: vBreakfastStandDialog) {
    this.left = this.hand(1);
    this.right = this.hand(-1);
    const { FSM } = this;
    const { ST_INIT_CAKE, ST_PUT_MIAN, ST_PUT_EGG, ST_PUT_FREE, ST_ROLL_CAKE, ST_FINISH_CAKE, ST_CAKE_FLY, ST_WAIT_CAKE_FLY, ST_OVERTIME } = CAKE_FSM;
    FSM.rgState(ST_INIT_CAKE, () => FSM.setNextState(ST_PUT_MIAN), null, null);
    FSM.rgState(ST_PUT_MIAN, () => this.resetCakeData(), null, null);
    FSM.rgState(
      ST_PUT_EGG,
      () => this.heatUp(),
      (dt) => this.bake(dt, waitEggTime),
      null,
    );
    FSM.rgState(
      ST_PUT_FREE,
      () => this.heatUp(),
      (dt) => this.bake(dt, waitMaterialTime),
      null,
    );
    FSM.rgState(ST_ROLL_CAKE, () => this.rollUp(), null, null);
    FSM.rgState(ST_FINISH_CAKE, () => this.finish(), null, null);
    FSM.rgState(ST_CAKE_FLY, () => this.deliver(), null, null);
    FSM.rgState(ST_WAIT_CAKE_FLY, null, null, null);
    FSM.rgState(ST_OVERTIME, () => this.burn(), null, null);
    FSM.setNextState(ST_INIT_CAKE);
  }

  update(dt: number): void {
    // A tween that ends may start another one.
    const moving = this.moving;
    // The list is replaced before the loop, so tweens started by a callback go into the new list
    // and first advance in the next update.
    this.moving = [];
    // A negative result means that the tween is still running and stays in the list. Tweens whose
    // node has been destroyed are dropped.
    for (const one of moving) if (one.target.isValid && one.advance(dt) < 0) this.moving.push(one);
    // Comes after the tweens, so a state requested by one that has just ended is already set when
    // the machine updates.
    this.FSM.update(dt);
  }
  private move(one: Tween<Node>): void {
    this.moving.push(one);
  }
  /**
   * True only if no change is pending. After `setNextState` the old state no longer counts, so a
   * second tap can't start the same step twice.
   */
  private is(state: number): boolean {
    return this.FSM.getCurState() === state && this.FSM.getNextState() === state;
  }
  get isBurnt(): boolean {
    return this.is(CAKE_FSM.ST_OVERTIME);
  }
  get smokes(): boolean {
    const state = this.FSM.getCurState();
    return state >= CAKE_FSM.ST_PUT_EGG && state <= CAKE_FSM.ST_FINISH_CAKE;
  }

  // ——— heat

  private heatUp(): void {
    // Each step starts cold: batter that reached 0.8 after 12 seconds begins again from 0 once the
    // egg is on.
    this.passed = 0;
    this.stall.nodeHeat.active = true;
  }
  /** Heats the pancake, but not while a material is being put on. */
  private bake(dt: number, limit: number): void {
    if (!this.bInAnim) this.passed += dt;
    const most = game.mgrGuide.isGuideCompleted(GUIDE.breakfast) ? 1 : LESSON_HEAT;
    // For example, 6 of 15 seconds give 0.4. During the lesson the value stops at 0.8 and so never
    // reaches the burning point below.
    this.heat = Math.min(most, this.passed / limit);
    const { progressBarCakeTime: bar } = this.stall;
    bar.progress = this.heat;
    if (bar.bar) bar.bar.color = this.heat < GOLDEN.to ? color.sun : this.heat < 0.8 ? color.food : color.tomato;
    // Only the last layer with a drawing order of at most 1 turns brown; what lies higher keeps
    // its own colour.
    const top = this.layers.findLast(({ zIndex }) => zIndex <= 1);
    if (top) top.color = baked(this.heat);
    if (this.heat >= 1) this.FSM.setNextState(CAKE_FSM.ST_OVERTIME);
  }

  // ——— putting things on

  /** Whether no more of this kind fits on the pancake. */
  isTypeMaterialEnough(type: number): boolean {
    // Kinds without an entry, such as fillings and sauces, are never full.
    const most = materialNeedNumInfo[type];
    return most !== undefined && (this.addedMaterials[type]?.length ?? 0) >= most;
  }
  /** Whether this kind can go on now: first batter, then an egg, then the rest. Tells the player what is missing. */
  private isItsTurn(type: number): boolean {
    const { ST_PUT_MIAN, ST_PUT_EGG, ST_PUT_FREE } = CAKE_FSM;
    if (type !== BATTER && this.is(ST_PUT_MIAN)) game.mgrTip.refuse('需要先放面粉哦');
    else if (type > EGG && this.is(ST_PUT_EGG)) game.mgrTip.refuse('需要先放鸡蛋哦');
    return this.is(type === BATTER ? ST_PUT_MIAN : type === EGG ? ST_PUT_EGG : ST_PUT_FREE);
  }
  /**
   * Puts the material from the box `slot`, counted from 1, onto the pancake. All checks come
   * before the material is taken, so a refused click costs nothing.
   */
  clickMaterial(type: number, slot: number): void {
    const { mgrGuide, mgrTip, mgrBag, mgrBreakfast } = game;
    if (this.bInAnim) return;
    if (type === FILLING) mgrGuide.trySendMsg('buttonMaterial2.click');
    if (type === MEAT) mgrGuide.trySendMsg('buttonMeat.click');
    if (!this.isItsTurn(type)) return;
    if (type === BATTER) mgrGuide.trySendMsg('buttonMianliao.click');
    if (type === EGG) mgrGuide.trySendMsg('buttonEgg.click');

    const materialId = this.stall.cakeMaterialInfo[type]?.[slot - 1]?.materialId;
    if (!materialId || mgrBag.getItemAmount(materialId) <= 0) return;
    if (this.addedMaterials[type]?.includes(materialId) || this.isTypeMaterialEnough(type)) return;
    // The material is used up at the click, not on landing, and a burnt pancake gives nothing
    // back.
    mgrBreakfast.consumeMaterials(cakeFood([materialId]), ITEM_REASON_DB_ID.breakfastCakeMaterials);
    const { name, layerIcon, index } = cfg.get_breakfast_cake_material_db(materialId)!;
    if (mgrBag.getItemAmount(materialId) <= 0) mgrTip.showMsgTip(`${name}库存不足咯!`);
    this.bInAnim = true;
    // Added before it lands, so that `choose` and the lit boxes already count it.
    this.laid.push(materialId);
    // Runs when the material has landed. Batter and egg name the next state; the others don't, so
    // the machine stays in the free step and the heat goes on rising.
    const done = (next?: number) => {
      this.bInAnim = false;
      (this.addedMaterials[type] ??= []).push(materialId);
      if (next) this.FSM.setNextState(next);
    };
    const layer = this.addLayer(layerIcon, index);
    if (type === BATTER) this.pour(layer, () => done(CAKE_FSM.ST_PUT_EGG));
    else if (type === EGG) this.crack(layer, () => done(CAKE_FSM.ST_PUT_FREE));
    else this.strew(layer, done);
  }
  private addLayer(path: string, index: number): Node {
    const layer = this.stall.nodeMaterialPa.addChild(picture(path), index);
    this.layers.push(layer);
    return layer;
  }

  private pour(layer: Node, done: () => void): void {
    layer.scale = 0;
    const ladle = this.hold(this.right, 'ladle', { x: -28, y: 18 });
    this.move(
      tween(this.right)
        .to(0.2, { x: 44, y: 50 }, ease.quadOut)
        .call(() => game.mgrSound.play(SOUND.sizzle))
        .to(0.22, { x: 30, y: 40 })
        .call(() => {
          ladle.destroy();
          this.spreadOut(layer, () => {
            done();
            game.mgrGuide.trySendMsg('mianliaoFinish');
          });
        }),
    );
  }
  /** Spreads the batter in circles with the wooden spreader. */
  private spreadOut(layer: Node, done: () => void): void {
    const wood = this.hold(this.right, 'spreader', { x: 0, y: 40 });
    this.move(
      tween(this.right)
        .over(20 / 30, (part) => {
          // The hand turns from 0.6 to 9.6 radians, about 1.4 circles, while its reach grows from
          // 20 to 102. The factor 0.42 flattens the circle to match the griddle seen at a slant.
          // Halfway, the reach is 61 and the batter has a scale of 0.59.
          const turn = 0.6 + part * 9;
          const reach = 20 + 82 * part;
          this.right.setPosition(reach * Math.cos(turn), reach * 0.42 * Math.sin(turn) - 12);
          layer.scale = 0.18 + 0.82 * part;
        })
        .call(() => {
          wood.destroy();
          this.rest();
          done();
        }),
    );
  }
  /**
   * Three tweens run side by side: the hands meet, then part at 0.16 seconds as the yolk appears
   * and falls. The yolk's tween ends last, at 0.6 seconds, and goes on to `spreadOut`, which needs
   * the right hand to be free by then.
   */
  private crack(layer: Node, done: () => void): void {
    layer.scale = 0;
    const shells = [
      this.hold(this.left, 'shellHalf', { x: 34, y: 26, angle: -122 }),
      this.hold(this.right, 'shellHalf', { x: -34, y: 26, angle: 116 }),
    ];
    const yolk = this.stall.nodeMaterialPa.addChild(picture('game/breakfast/yolk'), 9);
    yolk.opacity = 0;
    this.move(tween(this.left).to(0.16, { x: -40, y: 44 }, ease.quadOut).to(0.1, { x: -72, y: 38 }));
    this.move(
      tween(this.right)
        .to(0.16, { x: 40, y: 44 }, ease.quadOut)
        .call(() => {
          game.mgrSound.play(SOUND.eggCrack);
          yolk.opacity = 255;
          yolk.setPosition(0, 52);
        })
        .to(0.1, { x: 72, y: 38 }),
    );
    this.move(
      tween(yolk)
        .delay(0.16)
        .to(0.22, { y: 0 }, ease.quadIn)
        .set({ scaleX: 1.25, scaleY: 0.8 })
        .to(0.12, { scaleX: 1, scaleY: 1 })
        .delay(0.1)
        .call(() => {
          for (const shell of shells) shell.destroy();
          yolk.destroy();
          this.spreadOut(layer, () => {
            done();
            game.mgrGuide.trySendMsg('eggFinish');
          });
        }),
    );
  }
  /** Sprinkles a material onto the pancake. */
  private strew(layer: Node, done: () => void): void {
    game.mgrSound.play(SOUND.sprinkle);
    Object.assign(layer, { y: 60, scale: 0.7, opacity: 0 });
    this.move(tween(this.right).to(0.1, { x: 60, y: 64 }, ease.quadOut).delay(0.08).to(0.2, HANDS.right));
    this.move(tween(layer).to(0.22, { y: 0, scaleX: 1, scaleY: 1, opacity: 255 }, ease.quadIn).call(done));
  }

  // ——— choice of the next pancake

  /**
   * Chooses the customer's pancake to make next: it must still be possible with what lies on the griddle. A pancake in progress isn't given up for
   * another.
   */
  private choose(): FoodItem | undefined {
    // What lies on the griddle has already left the bag, so it counts as available even if it was
    // the last one.
    const canBeHad = (id: number) => this.laid.includes(id) || game.mgrBag.getItemAmount(id) > 0;
    const fits = this.stall.counter.toCook.filter(
      (food) => isCake(food) && food.materials.every(canBeHad) && this.laid.every((id) => food.materials.includes(id)),
    );
    // With something on the griddle, the pancake in progress is kept if it still fits. Otherwise
    // the first customer who will wait nine more seconds is chosen, and failing that, the least
    // patient one.
    return (
      fits.find((food) => this.laid.length > 0 && this.wish && isFoodItemSame(food, this.wish)) ??
      fits.find((food) => this.stall.guests.willWait(food, BEGINNER_TIME)) ??
      fits[0]
    );
  }
  /** Lights the boxes of the materials that go on next, and marks the customer's card. */
  refresh(): void {
    const { stall, laid } = this;
    const { ST_PUT_MIAN, ST_PUT_EGG, ST_PUT_FREE } = CAKE_FSM;
    this.wish = this.choose();
    const guest = this.wish && stall.getFitFoodIdCutomer(this.wish);
    for (const one of Object.values(stall.customers)) one.bNext = one === guest;
    // After the batter an egg always follows, even if no customer is waiting.
    const wanted = this.wish?.materials ?? (laid.length > 0 ? game.mgrBreakfast.getCakeNecessaryMaterialIds() : []);
    // Gives 1 for batter, 2 for egg and 3 for the rest. In other states `findIndex` returns -1,
    // which makes 0, and no box lights up.
    const turn = [ST_PUT_MIAN, ST_PUT_EGG, ST_PUT_FREE].findIndex((state) => this.is(state)) + BATTER;
    let bMissing = false;
    for (const [type, boxes] of Object.entries(stall.cakeMaterialInfo))
      for (const { materialId, node } of boxes) {
        // Filling, sauce and meat share turn 3, because `Math.min` lowers 4 and 5 to 3. They can
        // go on in any order.
        const bNext = Math.min(Number(type), FILLING) === turn && wanted.includes(materialId) && !laid.includes(materialId);
        node.find('CC_nodeLit')!.active = bNext;
        bMissing ||= bNext;
      }
    // Invites the player to roll up once nothing wanted is left to add. A wanted material that
    // isn't on yet keeps the hint away.
    stall.nodeRoll.active = turn === FILLING && !bMissing && !this.bInAnim;
  }

  // ——— the player's hands

  /** Draws a hand at the node's position, with its arm below. */
  private hand(side: 1 | -1): Node {
    const hand = this.stall.nodeTools.addChild(new Node(), 20);
    const arm = hand.addChild(picture('game/breakfast/arm'));
    arm.scaleX = side;
    arm.setPosition(13 * side, -107);
    hand.position = side > 0 ? HANDS.left : HANDS.right;
    return hand;
  }
  /**
   * The tool is a child of the hand, drawn behind it, and moves along with it. The caller has to
   * destroy it.
   */
  private hold(hand: Node, what: string, place: Point & { angle?: number }): Node {
    const tool = hand.addChild(picture(`game/breakfast/${what}`), -1);
    Object.assign(tool, place);
    return tool;
  }
  private rest(): void {
    this.move(tween(this.left).to(0.2, HANDS.left, ease.quadOut));
    this.move(tween(this.right).to(0.2, HANDS.right, ease.quadOut));
  }

  // ——— rolling up and handing over

  clickCakeBoard(): void {
    const { ST_PUT_FREE, ST_ROLL_CAKE, ST_WAIT_CAKE_FLY, ST_CAKE_FLY } = CAKE_FSM;
    // A pancake waiting for room tries again at each tap. If there is still no customer or free
    // place, `deliver` sends it back to waiting.
    if (this.is(ST_WAIT_CAKE_FLY)) this.FSM.setNextState(ST_CAKE_FLY);
    if (!this.is(ST_PUT_FREE) || this.bInAnim) return;
    game.mgrGuide.trySendMsg('nodeCakeBoard.click');
    this.FSM.setNextState(ST_ROLL_CAKE);
  }
  private rollUp(): void {
    const { nodeHeat, nodeMaterialPa: cake } = this.stall;
    nodeHeat.active = false;
    game.mgrSound.play(SOUND.rollUp);
    // Number keys are listed in ascending order, so the materials come out by kind, whatever the
    // order of the clicks: meat added before a filling still ends up after it.
    this.cakeFoodItem = cakeFood(Object.values(this.addedMaterials).flat());
    this.move(tween(this.left).to(0.18, { x: -70, y: 10 }).to(0.2, { x: -24, y: 6 }, ease.quadIn));
    this.move(tween(this.right).to(0.18, { x: 70, y: 10 }).to(0.2, { x: 24, y: 6 }, ease.quadIn));
    this.move(
      tween(cake)
        .delay(0.18)
        .to(0.2, { scaleX: 0.5, scaleY: 0.7 }, ease.quadIn)
        .call(() => {
          // The layers are exchanged for the rolled picture when the pancake is squeezed smallest.
          // The new picture joins `layers`, so the next reset removes it.
          this.clearLayers();
          const rolled = generateCakeNeedNode(this.cakeFoodItem!);
          rolled.scale = ROLLED_SCALE;
          cake.addChild(rolled);
          this.layers.push(rolled);
          cake.scale = 1.15;
        })
        .to(0.14, { scaleX: 1, scaleY: 1 }, ease.backOut)
        .call(() => this.FSM.setNextState(CAKE_FSM.ST_FINISH_CAKE)),
    );
  }
  private finish(): void {
    const brush = this.hold(this.right, 'brush', { x: -8, y: 40 });
    this.move(tween(this.left).to(0.2, HANDS.left));
    this.move(
      tween(this.right)
        .to(0.1, { x: -34, y: -6 })
        .to(0.16, { x: 44, y: 0 })
        .to(0.14, { x: -20, y: -8 })
        .call(() => {
          brush.destroy();
          // Rolled up after 6 seconds of heating in the free step, the heat is 0.4 and the pancake
          // is praised; after 10 seconds it is 0.67 and too dark.
          if (this.heat >= GOLDEN.from && this.heat <= GOLDEN.to) this.praise();
        })
        .to(0.24, HANDS.right)
        .delay(0.2)
        .call(() => this.FSM.setNextState(CAKE_FSM.ST_CAKE_FLY)),
    );
  }
  /** Shows the word 金黄 and sparks over the griddle. */
  private praise(): void {
    game.mgrSound.play(SOUND.golden);
    const { nodeCakeBoard: board } = this.stall;
    const { node } = words('金黄!', 'title', { size: 30, color: color.sun, outline: { color: color.ink, width: 7 } });
    board.addChild(node, 30).setPosition(0, 60);
    this.move(
      tween(node)
        .set({ scaleX: 0.4, scaleY: 0.4 })
        .to(0.2, { scaleX: 1, scaleY: 1 }, ease.backOut)
        .by(0.5, { y: 22 })
        .to(0.2, { opacity: 0 })
        .removeSelf(),
    );
    for (let i = 0; i < 8; i++) {
      const spark = board.addChild(picture('icon/sparkles', { width: 22, height: 22 }), 29).setPosition(0, 20);
      // Eight sparks leave 45 degrees apart and end on a flat ellipse.
      const turn = (i / 8) * 2 * Math.PI;
      this.move(
        tween(spark)
          .to(0.45, { x: 120 * Math.cos(turn), y: 20 + 62 * Math.sin(turn), opacity: 60 }, ease.quadOut)
          .removeSelf(),
      );
    }
  }

  /**
   * Tries a customer first, then a free place on the stall, and otherwise leaves the pancake
   * waiting on the griddle for a tap.
   */
  private deliver(): void {
    const { stall, cakeFoodItem: cake } = this;
    if (!cake) return;
    const customer = stall.getFitFoodIdCutomer(cake);
    const kept = stall.curCakefoodInfo.find(({ foodItem }) => !foodItem);
    if (customer) {
      customer.addGetFoodId(cake);
      // The inverse scale cancels `ROLLED_SCALE`, so the pancake reaches the customer at the size
      // of its picture in the order. The customer may have left during the flight.
      this.fly(customer.getFoodPos(), 1 / ROLLED_SCALE, () => customer.isValid && customer.getOneFood(cake, stall.priceIncrease));
    } else if (kept) {
      const misfit = stall.guests.tellMisfit(cake);
      // Has to come before the place is filled, because the hint about keeping pancakes shows only
      // while all places are empty.
      if (misfit) game.mgrTip.showMsgTip(misfit);
      else if (stall.counter.curCakefoodInfo.every(({ foodItem }) => !foodItem)) game.mgrTip.showMsgTip('煎饼先放着，有人要就点它');
      // The place counts as taken from the start of the flight.
      kept.foodItem = cake;
      kept.bComing = true;
      this.fly(kept.node.toWorld({ x: 0, y: 15 }), KEPT_SCALE, () => {
        kept.bComing = false;
      });
    } else this.FSM.setNextState(CAKE_FSM.ST_WAIT_CAKE_FLY);
  }
  /**
   * Moves the pancake's own node, so the griddle can't take new batter until the flight ends and
   * `ST_PUT_MIAN` brings the node back.
   */
  private fly(to: Point, scale: number, arrived: () => void): void {
    const { nodeMaterialPa: cake, nodeCakeBoard: board } = this.stall;
    this.move(
      tween(cake)
        .to(FLIGHT_TIME, { ...board.toLocal(to), scaleX: scale, scaleY: scale }, ease.quadInOut)
        .call(() => {
          arrived();
          this.FSM.setNextState(CAKE_FSM.ST_PUT_MIAN);
        }),
    );
  }

  // ——— burnt pancakes

  private burn(): void {
    const { stall } = this;
    stall.nodeHeat.active = false;
    game.mgrSound.play(SOUND.burnt);
    game.mgrTip.showMsgTip('糊了！拖进垃圾桶，再做一张');
    this.clearLayers();
    this.addedMaterials = {};
    const burnt = this.addLayer('game/breakfast/burnt', 0);
    this.move(
      tween(burnt)
        .set({ scaleX: 1.2, scaleY: 0.7 })
        .to(10 / 30, { scaleX: 1, scaleY: 1 }, ease.elasticOut),
    );
    stall.guests.turnHeads();
  }
  /**
   * Entering `ST_PUT_MIAN` clears the griddle. In other states nothing happens, so a late drop
   * can't remove a new pancake.
   */
  throwAway(): void {
    if (this.isBurnt) this.FSM.setNextState(CAKE_FSM.ST_PUT_MIAN);
  }

  private clearLayers(): void {
    // `splice(0)` empties the list while handing out its nodes, so `bake` can't find a destroyed
    // layer afterwards.
    for (const layer of this.layers.splice(0)) layer.destroy();
  }
  /**
   * Runs on each entry into `ST_PUT_MIAN`: at the start, after a flight, and after a burnt pancake
   * is thrown away.
   */
  resetCakeData(): void {
    this.clearLayers();
    this.laid = [];
    // Undoes the position and size that the flight left on the node.
    Object.assign(this.stall.nodeMaterialPa, { ...REST, scale: 1 });
    this.addedMaterials = {};
    this.cakeFoodItem = null;
    this.heat = 0;
  }
}
