import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID, ITEM_REASON_DB_ID } from '@/cfgIds';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { clamp } from '@/zvframework/tools/data';
import { pDistance } from '@/zvframework/tools/geometry';
import { random } from '@/zvframework/tools/random';
import { formatNumToStr } from '@/zvframework/tools/texts';
import type { RentCarRow } from '../rows';
import type { Streets } from '../streets/buildStreets';
import { isAt } from '../streets/lanes';
import { GAS_STATION } from '../streets/plan';
import type { vDiDiMapDialog } from '../views/vDiDiMapDialog';
import { OnFoot } from './OnFoot';

const FREE = AD_EVENT_DB_ID.kvideo_add_fuel;
const LOW = 10;
/** Percent of petrol at which the player is warned. It is enough to reach the station from everywhere. */
const WARNING_PERCENT = 15;
/** Width of the gauge. */
const WIDTH = 62;
/** The helper who brings petrol to an empty car. `away`, `aside`: map units from the car at which they appear; they run them in a second. */
const OILER = { figure: 'npc_21', away: 700, aside: 500, scale: 0.42 } as const;

/** The petrol of the car: how it burns, and how the player buys more. */
export class Tank {
  tankCapacity: number;
  curFuel: number;
  /** Map units that the car has driven. */
  drivingDistance = 0;
  /** 元 for petrol in this shift. */
  fuelCost = 0;
  bInAddFuel = false;
  /** Petrol that the player has bought in a dialog. It is filled in after the dialog has closed. */
  private waitingPlayFunc: (() => void) | null = null;
  private oiler: OnFoot | null = null;
  private lastPos: Point;
  private bOffered = false;
  private bAdThere = false;
  /** Whether little petrol is left. */
  private bLow = false;
  /** Whether the player has been asked since the car came to the station. */
  private bServed = false;

  constructor(
    private readonly panel: vDiDiMapDialog,
    private readonly streets: Streets,
    private readonly row: RentCarRow,
  ) {
    this.tankCapacity = row.tankCapacity;
    this.curFuel = row.tankCapacity / 2;
    this.lastPos = panel.car.body.position;
    // The gauge shrinks to the left.
    panel.spriteTank.node.setAnchorPoint(0, 0.5).x -= WIDTH / 2;
    panel.progressBarAddFuel.node.active = false;
    panel.nodeAddFuel.active = false;
    MsgHandler.registerListeners(panel, {
      MSG_DIDI_ADD_FUEL: (gold?: number) => this.onMsgDiDiAddFuel(gold),
      MSG_AD_EVENT_SUCCESSD: ({ adEventId }) => {
        if (adEventId === FREE) this.oilerAddFuel(() => this.fill());
      },
    });
  }

  update(dt: number): void {
    this.calcDrivingDistance();
    this.updateNodeAddFuel();
    this.checkWaitingPlay();
    this.oiler?.tryUpate(dt);
    const { car, nodeTank, labelRestTank, spriteTank } = this.panel;
    const percent = Math.ceil((100 * this.curFuel) / this.tankCapacity);
    if (percent <= WARNING_PERCENT && !this.bLow) game.mgrTip.showMsgTip('油不多了！去加油站，或者开空了等人送来，一样的价');
    this.bLow = percent <= WARNING_PERCENT;
    if (!isAt(this.station, car.body)) this.bServed = false;
    if (labelRestTank.string !== `${percent}%`) {
      labelRestTank.string = `${percent}%`;
      show(spriteTank, `2d/ui/didi/${percent < LOW ? 'art40' : 'art34'}`);
      spriteTank.node.width = Math.max(16, (WIDTH * percent) / 100);
      nodeTank.active = true;
    }
    car.extraSpeedDamp = this.curFuel <= 0 && car.curSpeed > 0 ? 1 : 0;
  }
  private calcDrivingDistance(): void {
    const { car } = this.panel;
    const { x, y } = car.body;
    const way = pDistance(this.lastPos, car.body);
    this.lastPos = { x, y };
    this.drivingDistance += way;
    this.curFuel = clamp(this.curFuel - car.convertPixelsToKilometers(way) * this.row.fuelPerKilometer, 0, this.tankCapacity);
  }

  // ——— an empty tank on the way

  private updateNodeAddFuel(): void {
    const { car, nodeAddFuel, buttonAdFuel, labelCostFuel } = this.panel;
    const bStands = Math.abs(car.curSpeed) <= 1 && this.curFuel <= 0;
    // Sets the speed to exactly 0, because a car that still creeps can't park at the station or a door.
    if (bStands) car.speedPerHour = 0;
    const bEmpty = bStands && !this.bInAddFuel;
    nodeAddFuel.active = bEmpty;
    if (!bEmpty) {
      this.bOffered = false;
      return;
    }
    if (this.bOffered) return;
    // Drawn once: an offer that comes and goes couldn't be tapped.
    this.bOffered = true;
    labelCostFuel.string = this.bFree ? '加满' : `${formatNumToStr(this.price)}元加满`;
    this.bAdThere = game.mgrAd.preCheckCanTriggerAdEvent(FREE);
    buttonAdFuel.node.active = this.bAdThere;
    if (this.bAdThere) game.mgrSdk.statisVideoPointEvent(FREE, 1);
  }
  fillForVideo(): void {
    game.mgrAd.triggerAdEvent(FREE);
  }
  /** Petrol is free in the trial, however long the player looks for the way. */
  private get bFree(): boolean {
    return Boolean(this.panel.context.bTest);
  }
  private get price(): number {
    return (this.tankCapacity - this.curFuel) * cfg.get_didi_base_config_db(1)!.fuelPrice;
  }
  /** Fills the tank. Returns whether it was paid. */
  addFuelFillUp(): boolean {
    const cost = this.price;
    if (!this.canPay(cost)) return false;
    game.mgrTip.showMsgTip(this.bFree ? '试车的油，舒心出!' : `本次加油花费${cost.toFixed(2)}元`);
    this.buy(cost, this.tankCapacity);
    return true;
  }
  private canPay(gold: number): boolean {
    return this.bFree || game.mgrBag.gold >= gold || game.mgrTip.refuse('余额不足!');
  }
  private buy(gold: number, level: number): void {
    if (!this.bFree) {
      game.mgrBag.charge(gold, ITEM_REASON_DB_ID.didiTank);
      this.fuelCost += gold;
    }
    this.curFuel = Math.min(this.tankCapacity, level);
    this.panel.keepShift();
  }
  private fill(): void {
    this.curFuel = this.tankCapacity;
  }

  // ——— petrol station

  private get station(): Node {
    return this.streets.structure.getChildByName(GAS_STATION)!;
  }
  /** The station if little petrol is left, once for each time that the car comes by. */
  get stops(): Node[] {
    return this.bLow && !this.bServed ? [this.station] : [];
  }
  /** Called when the car stands at a place. Returns whether the player is asked how much petrol to buy. */
  comeToStation(): boolean {
    if (this.stops.length === 0 || !isAt(this.station, this.panel.car.body)) return false;
    this.bServed = true;
    return true;
  }
  /** Buys petrol for this many 元, or a full tank if undefined. */
  private onMsgDiDiAddFuel(gold?: number): void {
    if (!this.canPay(Math.min(gold ?? this.price, this.price))) return;
    this.waitingPlayFunc = () => this.addFuelAnim(() => (gold === undefined ? this.addFuelFillUp() : this.addFuelByPrice(gold)));
  }
  private checkWaitingPlay(): void {
    const play = this.waitingPlayFunc;
    this.waitingPlayFunc = null;
    play?.();
  }
  /** Buys petrol for at most `gold` 元. Only what fits is paid. */
  private addFuelByPrice(gold: number): void {
    const cost = Math.min(gold, this.price);
    if (!this.canPay(cost)) return;
    const { fuelPrice } = cfg.get_didi_base_config_db(1)!;
    this.buy(cost, this.curFuel + cost / fuelPrice);
  }
  private addFuelAnim(done?: () => void): void {
    const { progressBarAddFuel: bar } = this.panel;
    this.bInAddFuel = true;
    bar.node.active = true;
    bar.progress = 0;
    tween(bar)
      .to(1, { progress: 1 })
      .call(() => {
        bar.node.active = false;
        done?.();
        this.bInAddFuel = false;
        game.mgrTip.showMsgTip('完成加油!');
      })
      .start();
  }

  /** A helper comes running with a can and calls `fill`. */
  oilerAddFuel(fill: () => void): void {
    const { body } = this.panel.car;
    const { away, aside, figure, scale } = OILER;
    const beside = () => ({ x: body.x + away, y: body.y + random(-aside, aside) });
    this.oiler ??= new OnFoot(figure, this.streets.npcPoints, body, scale);
    const { oiler } = this;
    const runTo = (goal: Point, arrived: () => void) => {
      oiler.moveSpeed = pDistance(oiler, goal);
      oiler.goTo(goal, arrived, true, false);
      oiler.play('run');
    };
    oiler.active = true;
    oiler.setPosition(beside().x, beside().y);
    this.bInAddFuel = true;
    runTo({ x: body.x + 40, y: body.y }, () =>
      this.addFuelAnim(() => {
        fill();
        runTo(beside(), () => {
          oiler.active = false;
        });
      }),
    );
  }
}
