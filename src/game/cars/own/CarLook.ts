/*
 * Builds the pictures of a car once in `onLoad` and then follows the car: after each frame's
 * movement `lateUpdate` copies its angle, shows tank and exhaust, and leaves traces while it
 * drives. A change of state goes through `changeState`, which renews the paint, plays the layers
 * of a nanometre car and switches the engine sound. Traces go into a `CarTrail` beside the car, so
 * they stay where they fell. `car` must be set before `onLoad`, which hands its controller to the
 * engine sound.
 */
import { Component } from '@/engine/component';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { tween } from '@/engine/tween';
import { picture, show } from '@/kit/build';
import { color } from '@/kit/style';
import { EngineSound } from '@/world/driving/EngineSound';
import { aheadAt } from '@/world/driving/pose';
import { ZVPointLight } from '@/world/light/ZVPointLight';
import { game } from '@/zvframework/game';
import { random, randomFloat } from '@/zvframework/tools/random';
import { CAR_STATE } from '../mgrCar';
import type { CarBase } from '../world/CarBase';
import { CarTrail } from './CarTrail';

/** Size of cars on the map, compared with the yard of the driving school. */
const SCALE = 1.12;
/** Map units from the middle of the car to its back bumper, and to its wheels. */
const [BACK, WHEELS] = [66, 26] as const;
/** Degrees between the car's front and its movement from which the tyres leave marks. */
const MIN_SLIDE_DEGREES = 24;
/**
 * Seconds until a tyre mark has faded.
 */
const MARK = 4;
/**
 * Seconds until a copy of a phantom car has faded. With a new one every 0.15 seconds at the
 * soonest, at most three are visible together.
 */
const GHOST = 0.35;
const GHOST_EVERY = 0.15;
const GHOST_COLOUR = 0x60ace3;
/** Seconds between two ducks, notes or petals. */
const SCATTER_INTERVAL = 0.22;
/** Layers in which a nanometre car builds itself up. */
const LAYERS = 5;
/**
 * Layer i waits i times this long, grows for one unit, stays for two and fades for one, so all
 * five are gone after 8 units, or 0.48 seconds.
 */
const LAYER_SECONDS = 0.06;

/** For each part of a car: the picture that flies out behind the car, and how many map units that picture rises. */
const scattered: Record<number, { path: string; rises: number; colors?: readonly number[] }> = {
  10001922: { path: 'game/cars/duck', rises: 10 },
  10001924: { path: 'game/cars/note', rises: 46, colors: [0xffd45e, 0xff9fb4, 0x8fe0c0] },
  10001925: { path: 'game/cars/petal', rises: 26 },
};
/** Parts that show a flame or a rainbow at the exhaust, in place of smoke. */
const [FLAME, RAINBOW] = [10001923, 10001926] as const;

/** Draws a car of the player: paint, lamps, tank, and what it leaves behind. */
export class CarLook extends Component {
  car!: CarBase;
  /**
   * Holds what turns with the car as one piece: body, beam and exhaust.
   */
  private readonly turning = new Node('body');
  /**
   * Shadow and lower edge. They stay outside `turning`, so that they turn on the spot while their
   * offset keeps pointing down the screen.
   */
  private readonly hull = [picture('game/cars/hull'), picture('game/cars/hull')] as const;
  private readonly carBody = picture('', { width: 72, height: 144 });
  /**
   * The keys are part numbers, with which `lateUpdate` asks whether the car has the part.
   */
  private readonly tail = { [FLAME]: picture('game/cars/flame'), [RAINBOW]: picture('game/cars/rainbow') };
  private readonly tank = picture('game/cars/tank');
  private readonly fuel = picture('game/cars/tankGreen');
  private trail: CarTrail | null = null;
  /**
   * Picture now shown from above; the phantom copies and the nanometre layers are drawn with it
   * too.
   */
  private mapIcon = '';
  private sinceGhost = 0;
  private sinceSmoke = 0;
  private sinceScattered = 0;
  /**
   * Starts as the parked state, so a car that is first seen in another state still passes through
   * `changeState`.
   */
  private lastState: number = CAR_STATE.default;
  private engine!: EngineSound;

  override onLoad(): void {
    const { node, turning, hull, carBody, tail, tank, fuel } = this;
    const [shadow, lip] = hull;
    Object.assign(shadow, { color: color.shade, opacity: 56, x: 8, y: -12, scale: SCALE });
    Object.assign(lip, { color: 0x8d82a0, x: 0, y: -7, scale: SCALE });
    for (const under of hull) node.addChild(under);
    node.addChild(turning);
    turning.scale = SCALE;
    // The −1 puts flame and rainbow beneath the body, although the body is added after them.
    for (const part of Object.values(tail)) turning.addChild(part, -1).setPosition(0, -86);
    turning.addChild(carBody);
    const beam = turning.addChild(picture('game/cars/beam'));
    // Anchored at its lower edge, so the light begins at the front of the car and reaches forward.
    beam.setAnchorPoint(0.5, 0).setPosition(0, 56);
    beam.getComponent(Sprite)!.material = 'add';
    beam.addComponent(ZVPointLight);
    // Belongs to the node itself and not to `turning`, so the gauge stays upright above the car in
    // curves.
    node.addChild(tank).setPosition(0, 92);
    tank.addChild(fuel).setPosition(10, 1);
    tank.addChild(picture('icon/fuel-pump', { width: 20, height: 20 })).setPosition(-34, 1);
    fuel.getComponent(Sprite)!.type = 'filled';
    // Silent at first; `changeState` switches the sound on when the car is driven.
    this.engine = Object.assign(node.addComponent(EngineSound), { car: this.car.comCar, enabled: false });
  }
  override onEnable(): void {
    // `lateUpdate` renews the paint only on a change of state, so paint that changed while this
    // was disabled is picked up here.
    this.refreshAppearance();
  }
  override onDestroy(): void {
    // The trail hangs on the car's parent and wouldn't vanish with this node. It may already be
    // gone together with that parent.
    if (this.trail?.isValid) this.trail.destroy();
  }

  /** Shows the car in use with its own parts; other cars of the model look as they are sold. */
  refreshAppearance(): void {
    const { carId } = this.car;
    const car = game.mgrCar.curCarId === carId ? game.mgrCar.curCar : null;
    const icon = game.mgrCarModification.getCarAppearanceConfig(car ?? { itemId: carId, amount: 1 })?.mapIcon ?? '';
    if (icon === this.mapIcon) return;
    this.mapIcon = icon;
    show(this.carBody.getComponent(Sprite)!, icon);
  }

  override lateUpdate(dt: number): void {
    const { car, turning, hull, tank, tail } = this;
    const state = car.getState();
    if (state !== this.lastState) this.changeState(state);
    for (const node of [turning, ...hull]) node.angle = car.angle;
    const bInUse = state !== CAR_STATE.default;
    // Cars that need no petrol show no gauge, nor does a parked car.
    tank.active = bInUse && car.carConfig.useGas > 0;
    if (tank.active) this.showTank();
    const bMoving = car.isMoving && bInUse;
    // `isHavePart` is asked of the manager and not of this car, so the check for being in use
    // keeps other cars from showing the player's parts.
    for (const [id, node] of Object.entries(tail)) node.active = bMoving && game.mgrCar.isHavePart(Number(id));
    if (bMoving) this.leaveBehind(dt);
  }
  private changeState(state: number): void {
    // Comes first, because the layers below are drawn with `mapIcon`.
    this.refreshAppearance();
    if (this.car.carConfig.beNanometre) {
      if (state === CAR_STATE.enter) this.doNanometreEnter();
      if (state === CAR_STATE.default) this.doNanometreLeave();
    }
    this.engine.enabled = state === CAR_STATE.runing;
    this.lastState = state;
  }
  private showTank(): void {
    const sprite = this.fuel.getComponent(Sprite)!;
    show(sprite, game.mgrCar.isTankLow() ? 'game/cars/tankRed' : 'game/cars/tankGreen');
    // A cost of 30 fills 0.7 of the gauge; a cost of 100 still leaves 0.001, so the range never
    // becomes zero.
    sprite.fill = { kind: 'horizontal', start: 0, range: Math.max(0.001, (100 - game.mgrCar.getTankCost()) / 100) };
  }

  // ——— marks and smoke behind the car

  private get road(): CarTrail {
    // Made at the first trace, so a car that never moves adds no trail to the map.
    this.trail ??= new CarTrail(this.car.parent);
    return this.trail;
  }
  private leaveBehind(dt: number): void {
    const { car } = this;
    const ahead = aheadAt(car.angle);
    const back = { x: car.x - ahead.x * BACK, y: car.y - ahead.y * BACK };
    const { x, y } = car.comCar.curSpeed;
    // Angle between movement and front, brought into 0 to 180. Moving at 170° with the front at
    // −170° gives 340 + 540 = 880, then 160, then −20, so 20°: too little for marks.
    const slide = Math.abs((((Math.atan2(-x, y) * 180) / Math.PI - car.angle + 540) % 360) - 180);
    if (Math.hypot(x, y) > 60 && slide > MIN_SLIDE_DEGREES)
      for (const side of [-WHEELS, WHEELS])
        this.road.drop('game/cars/mark', { x: back.x + ahead.y * side, y: back.y - ahead.x * side, angle: car.angle, opacity: 90, seconds: MARK });
    this.sinceSmoke += dt;
    // The time runs on under a flame or rainbow, so smoke returns at once when neither is shown.
    if (this.sinceSmoke > 0.12 && !this.tail[FLAME].active && !this.tail[RAINBOW].active) {
      this.sinceSmoke = 0;
      this.road.drop('game/cars/smoke', { ...back, scale: 0.4, grows: 1.1, opacity: 120, rises: 16, seconds: 0.7 });
    }
    this.sinceScattered += dt;
    if (this.sinceScattered > SCATTER_INTERVAL) {
      this.sinceScattered = 0;
      // Every matching part drops its own picture, so a car with two of them scatters two pieces
      // each time.
      for (const [id, { path, rises, colors }] of Object.entries(scattered))
        if (game.mgrCar.isHavePart(Number(id)))
          this.road.drop(path, {
            x: back.x + randomFloat(-22, 22),
            y: back.y + randomFloat(-8, 8),
            angle: randomFloat(-16, 16),
            rises,
            seconds: 1.4,
            ...(colors && { color: colors[Math.floor(random() * colors.length)]! }),
          });
    }
    this.sinceGhost += dt;
    // Leaves the method for ordinary cars, so anything that concerns all cars has to stand above
    // this line.
    if (!car.carConfig.bePhantom || this.sinceGhost <= GHOST_EVERY) return;
    this.sinceGhost = 0;
    // Slightly smaller than the car, so a fresh copy hides beneath its outline.
    this.road.drop(this.mapIcon, { x: car.x, y: car.y, angle: car.angle, scale: 0.95 * SCALE, opacity: 155, color: GHOST_COLOUR, seconds: GHOST });
  }

  // ——— appearing and vanishing in layers

  private layers(of: (i: number) => { up: number; from: number; to: number }, done?: () => void): void {
    // Hides the body and plays five copies of it one after another. `of` gives height and scales
    // for layer i; `done` runs when the last layer is about to fade, so the body can return
    // without a gap.
    this.turning.active = false;
    for (let i = 0; i < LAYERS; i++) {
      const { up, from, to } = of(i);
      // Added to the node and not to `turning`, which is hidden now and would hide the layers with
      // it.
      const layer = this.node.addChild(picture(this.mapIcon));
      // Heights run from −80 for `up` 0 to 0 for `up` 4. Each layer is invisible until its delay
      // is over.
      Object.assign(layer, { y: 20 * up - 80, scale: from, opacity: 0, angle: this.car.angle });
      tween(layer)
        .delay(LAYER_SECONDS * i)
        .set({ opacity: 255 })
        .to(LAYER_SECONDS, { scale: to })
        .delay(2 * LAYER_SECONDS)
        .call(() => i === LAYERS - 1 && done?.())
        .to(LAYER_SECONDS, { opacity: 0 })
        .removeSelf()
        .start();
    }
  }
  /**
   * Builds up from below: layer 0 grows from 0 to 0.2 at height −80, layer 4 from 0.8 to 1 at
   * height 0.
   */
  doNanometreEnter(): void {
    this.layers(
      (i) => ({ up: i, from: 0.2 * i, to: 0.2 * (i + 1) }),
      () => {
        this.turning.active = true;
      },
    );
  }
  /**
   * The same in reverse: layer 0 shrinks from 1 to 0.8 at height 0, layer 4 from 0.2 to 0 at −80.
   * Without `done` the body stays hidden until `doNanometreEnter` shows it again.
   */
  doNanometreLeave(): void {
    this.layers((i) => ({ up: LAYERS - 1 - i, from: 0.2 * (LAYERS - i), to: 0.2 * (LAYERS - 1 - i) }));
  }
}
