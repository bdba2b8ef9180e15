import { Camera } from '@/engine/camera';
import { engine } from '@/engine/engine';
import { Node } from '@/engine/node';
import type { Sprite } from '@/engine/sprite';
import type { Touch } from '@/engine/touch';
import { tween } from '@/engine/tween';
import { show } from '@/kit/build';
import { standsStill } from '@/world/clock/standstill';
import { plainKey } from '@/world/role/steeringKey';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { SOUND } from '@/zvframework/sounds';
import { clamp } from '@/zvframework/tools/data';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { dialog, dialogOn } from '@/zvframework/view/view';
import { DrivingCamera } from './DrivingCamera';
import type { DrivingTest2Car, Gear, TurnSignal } from './DrivingTest2Car';
import type { driverPanel } from './driverPanel';
import { EngineSound } from './EngineSound';
import { calcSteeringWheelAngle, calcSteeringWheelDelta, FULL_LOCK } from './steering';

/** `WHEEL_KEEPS`: share of its angle that a free wheel keeps in 1/60 second. `KEY_DEGREES`: degrees that a key turns it in that time. */
const WHEEL_KEEPS = 0.93;
const KEY_DEGREES = 10;
/** Degrees to either side that count as straight. */
const CENTRED = 1;
/** Degrees of the wheel between two clicking sounds. */
const TICK = 45;
/**
 * The hands on the wheel. `follow`: share of the wheel's turn that they go along with, `most`: up to these degrees. `reach`: distance from the middle
 * of the wheel. `left`, `right`: their angles.
 */
const HANDS = { follow: 0.28, most: 50, reach: 79, left: 166, right: 14, shoulder: { x: 109, y: -166 } } as const;
const SEE_THROUGH = 110;
/** Design units. `above`: from a part of the panel up to a tip about it. `wide`: greatest width of the tip. */
const SAYS = { above: 44, wide: 420 } as const;
const LAMP_ROW: Record<Gear, number> = { P: 44, R: 0, D: -44 };
const GEARS: readonly Gear[] = ['P', 'D', 'R'];

/** Letter keys that the arrow keys stand for. Up is the gas pedal. */
const arrows: Record<string, string> = { arrowleft: 'a', arrowright: 'd', arrowup: 'j', arrowdown: 'k' };

const steeringKeys: Record<string, 1 | -1> = { a: 1, d: -1 };

export interface DrivingContext {
  /** Practice, in which the player can lose nothing. */
  bSimulation?: boolean;
}

/** Turns touches and keys into the driving of a car, and shows its state on the panel. A view extends this class and brings its car. */
export class DrivingDialog extends dialog<typeof driverPanel, DrivingContext>() {
  car!: DrivingTest2Car;
  /** 1 while a key steers to the left, −1 to the right, else 0. */
  curKeyBordWheelValue: 0 | 1 | -1 = 0;
  /** Id of the finger that holds the wheel, or `key`. */
  operateSteeringWheelTouch: number | 'key' | null = null;
  /** km/h of the car for each km/h shown on the panel. */
  protected readonly dial: number = 1;
  private fingerAngle = 0;
  private lastTick = 0;

  /** Takes over a car that stands on its ground, with a camera that looks ahead of it. */
  protected takeWheel(car: DrivingTest2Car, look: Partial<DrivingCamera> = {}): void {
    this.car = car;
    const map = car.node.parent!;
    const eye = map.parent!.addChild(new Node('camera'));
    eye.addComponent(Camera).content = map;
    Object.assign(eye.addComponent(DrivingCamera), { map, car, ...look });
    car.node.addComponent(EngineSound).car = car;
    registerTouchHandler(this.nodeSteeringWheel, (touch) => this.onWheel(touch), true);
    this.link(this.nodeAcceleratorPedal, this.spriteAccelerator, 'gas', (on) => this.accelerate(on));
    this.link(this.nodeBrakePedal, this.spriteBrake, 'brake', (on) => this.brake(on));
    for (const lamp of [this.nodeTurnLeftSignalOn, this.nodeTurnRightSignalOn])
      tween(lamp).delay(0.3).to(0.5, { opacity: 0 }).to(0.5, { opacity: 255 }).repeat().start();
    MsgHandler.registerListeners(this, {
      // Ignores keys while the lesson explains the car.
      MSG_ON_KEY_DOWN: (key) => standsStill() || this.onKeyDown(this.letterOf(key)),
      MSG_ON_KEY_UP: (key) => this.onKeyUp(this.letterOf(key)),
    });
    this.showHands();
    this.updateCarState();
  }

  /** Called in each frame: turns the wheel and refreshes the panel. The car moves by itself. */
  protected updatePanel(dt: number): void {
    if (DialogBase.CUR_VIEWS.vPromptDialog) return;
    this.updateSteeringWheelAngle(dt);
    this.updateCarState();
  }

  // ——— the wheel

  private onWheel(touch: Touch): void {
    const centre = this.nodeSteeringWheel.toWorld();
    if (touch.bBegin) {
      this.operateSteeringWheelTouch = touch.getID();
      this.fingerAngle = calcSteeringWheelAngle(centre, touch.getLocation());
      this.nodeArms.opacity = SEE_THROUGH;
    } else if (touch.bMove && this.operateSteeringWheelTouch === touch.getID()) {
      const angle = calcSteeringWheelAngle(centre, touch.getLocation());
      this.turnWheel(calcSteeringWheelDelta(this.fingerAngle, angle));
      this.fingerAngle = angle;
    } else if ((touch.bEnded || touch.bCancled) && this.operateSteeringWheelTouch === touch.getID()) this.releaseWheel();
  }
  private releaseWheel(): void {
    this.operateSteeringWheelTouch = null;
    this.nodeArms.opacity = 255;
  }
  private turnWheel(by: number): void {
    this.nodeSteeringWheel.angle = clamp(this.nodeSteeringWheel.angle + by, -FULL_LOCK, FULL_LOCK);
  }

  private updateSteeringWheelAngle(dt: number): void {
    const { nodeSteeringWheel: wheel, car } = this;
    if (this.curKeyBordWheelValue) this.turnWheel(KEY_DEGREES * this.curKeyBordWheelValue * dt * 60);
    else if (this.operateSteeringWheelTouch === null) {
      const before = wheel.angle;
      wheel.angle *= WHEEL_KEEPS ** (dt * 60);
      if (Math.abs(before) > CENTRED && Math.abs(wheel.angle) <= CENTRED) this.cancelSignal(before < 0);
    }
    car.curSteeringWheelAngle = wheel.angle / car.steeringRatio;
    const tick = Math.round(wheel.angle / TICK);
    if (tick !== this.lastTick) game.mgrSound.play(SOUND.wheelTick);
    this.lastTick = tick;
    this.showHands();
  }
  /** Switches a signal off when the wheel comes back to the middle. */
  private cancelSignal(bFromRight: boolean): void {
    const { car } = this;
    if ((bFromRight && car.turnSingleState === 'right') || car.turnSingleState === 'left') car.turnSingleState = 'none';
  }

  /** Moves the hands along with the wheel, but only a little. */
  private showHands(): void {
    const along = clamp(this.nodeSteeringWheel.angle * HANDS.follow, -HANDS.most, HANDS.most);
    const hold = (arm: Node, at: number, side: 1 | -1) => {
      const angle = ((at + along) * Math.PI) / 180;
      arm.setPosition(Math.cos(angle) * HANDS.reach, Math.sin(angle) * HANDS.reach);
      arm.angle = (Math.atan2(side * HANDS.shoulder.x - arm.x, arm.y - HANDS.shoulder.y) * 180) / Math.PI;
    };
    hold(this.nodeArmLeft, HANDS.left, -1);
    hold(this.nodeArmRight, HANDS.right, 1);
  }

  // ——— pedals, gears, lamps

  private link(node: Node, sprite: Sprite, art: string, press: (on: boolean) => void): void {
    registerTouchHandler(node, (touch) => {
      if (touch.bMove || (touch.bBegin && node === this.nodeAcceleratorPedal && !this.mayAccelerate())) return;
      show(sprite, `game/driving/${art}${touch.bBegin ? 'Down' : ''}`);
      press(touch.bBegin);
    });
  }
  /** Whether the driver may use the gas pedal. Otherwise tells them why not. */
  protected mayAccelerate(): boolean {
    return true;
  }
  protected accelerate(on: boolean): void {
    this.car.bActiveAccelerate = on;
  }
  private brake(on: boolean): void {
    this.car.bActiveBrake = on;
    if (on) MsgHandler.sendMsg('MSG_HIT_THE_BRAKES');
  }

  onTouchButtonSafetyBelt(): void {
    this.toggleBelt();
  }
  private toggleBelt(): void {
    this.car.bSafetyBeltActive = !this.car.bSafetyBeltActive;
    game.mgrSound.play(SOUND.belt);
  }
  onTouchButtonTurnLeftSignal(): void {
    this.signal('left');
  }
  onTouchButtonTurnRightSignal(): void {
    this.signal('right');
  }
  private signal(side: TurnSignal): void {
    this.car.turnSingleState = this.car.turnSingleState === side ? 'none' : side;
    game.mgrSound.play(SOUND.wheelTick);
  }

  onTouchButtonGearP(touch: Touch): void {
    this.pullLever(touch);
  }
  onTouchButtonGearR(touch: Touch): void {
    this.pullLever(touch);
  }
  onTouchButtonGearD(touch: Touch): void {
    this.pullLever(touch);
  }
  /** Changes gear: by a tap on a letter, or by dragging the knob to the nearest one. */
  private pullLever(touch: Touch): void {
    if (touch.bBegin || touch.bMove) return;
    const { y } = this.nodeGear.toLocal(touch.getLocation());
    const away = (gear: Gear): number => Math.abs(LAMP_ROW[gear] - y);
    const nearest = [...GEARS].sort((a, b) => away(a) - away(b))[0]!;
    // If the finger leaves the letter's button, the touch isn't a click.
    if (touch.isClick() || nearest !== this.car.gearState) this.shift(nearest);
  }
  protected shift(gear: Gear): void {
    if (Math.floor(this.car.curSpeed) === 0) this.car.gearState = gear;
    else this.tellAt(this.nodeGear, '刹车到车速为0, 才能换挡!');
  }
  /** Shows a tip above a part of the panel. */
  tellAt(part: Node, says: string, above: number = SAYS.above): false {
    const { x, y } = part.toWorld();
    const edge = SAYS.wide / 2;
    return game.mgrTip.refuse(says, true, { x: clamp(x, edge, engine.width - edge), y: y + part.height / 2 + above });
  }

  private updateCarState(): void {
    const { car } = this;
    this.nodeSafetyBeltOn.active = car.bSafetyBeltActive;
    this.nodeTurnLeftSignalOn.active = car.turnSingleState === 'left';
    this.nodeTurnRightSignalOn.active = car.turnSingleState === 'right';
    for (const gear of GEARS) this[`nodeGear${gear}Light`].active = car.gearState === gear;
    this.nodeGearLevelr.y = LAMP_ROW[car.gearState];
    this.labelSpeed.string = String(Math.ceil(Math.abs(car.speedPerHour / this.dial)));
  }

  // ——— keys

  protected letterOf(pressed: string): string {
    return arrows[plainKey(pressed)] ?? plainKey(pressed);
  }
  protected onKeyDown(key: string): void {
    const { car } = this;
    if (steeringKeys[key]) {
      this.curKeyBordWheelValue = steeringKeys[key];
      this.operateSteeringWheelTouch = 'key';
    } else if (key === 'j') this.accelerate(this.mayAccelerate());
    else if (key === 'k') this.brake(true);
    else if (key === 'q') this.signal('left');
    else if (key === 'e') this.signal('right');
    else if (key === 'w') this.toggleBelt();
    else if (key === 'u') car.gearState = GEARS[(GEARS.indexOf(car.gearState) + 1) % GEARS.length]!;
  }
  protected onKeyUp(key: string): void {
    // The other steering key may be down already.
    if (steeringKeys[key] && steeringKeys[key] === this.curKeyBordWheelValue) {
      this.curKeyBordWheelValue = 0;
      this.releaseWheel();
    } else if (key === 'j') this.accelerate(false);
    else if (key === 'k') this.brake(false);
  }
}

/**
 * Base class of a view with steering wheel, pedals and gears. Use: `class vDrive extends driving<typeof prefab>()`. Its prefab holds `driverPanel`
 * and parts of its own. `buildCar` puts a car on a ground; the view calls `takeWheel(car)`, and `updatePanel(dt)` in each frame. `DrivingCamera`
 * looks ahead, `Tea` and `NoddingDog` stand on `nodeOnDash`, `ground` paints streets, lines and walls, and `watch` tells which half of the car has
 * entered an area.
 * @piece stage
 */
export const driving = <P, C extends object = DrivingContext>() => dialogOn<DrivingDialog, P, C & DrivingContext>(DrivingDialog);
