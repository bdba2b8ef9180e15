/*
 * Drives the boss through her refill rounds: she waits, walks to a rack that needs goods, throws
 * items onto it, then serves another rack or walks back. tryStart must run first, as it registers
 * the states; tryUpdate then advances the state machine and the walk. The steps ask the controller
 * anew which rack is next, so its queue decides the route. What follows a throw is decided by the
 * landing items, not by the state's own update.
 */
import { cfg } from '@/cfg';
import { tween } from '@/engine/tween';
import type { Speaking } from '@/world/stage/Speaking';
import { StageWalker } from '@/world/stage/StageWalker';
import { SFSM } from '@/zvframework/SFSM';
import { randomOne } from '@/zvframework/tools/random';
import type { BigFlashSaleController } from './BigFlashSaleController';
import { mouthOf } from './BigFlashSaleRoleController';
import { type ComBigFlashSaleShelves, FIELDS, mixKinds } from './ComBigFlashSaleShelves';
import { DRAWN, FIGURE, NEARER } from './places';
import { Trolley } from './Trolley';

const ST_WAIT_REPLENISH = 1;
const ST_RUN = 2;
const ST_REPLENISH = 3;
const ST_BACK = 4;

/** Racks that the boss fills before she fetches more goods. */
const A_TRIP = 2;
/**
 * Both are distances below a rack's y: she walks along the aisle 100 below it, then steps up to 50
 * below it to throw.
 */
const [AISLE, AT_RACK] = [100, 50] as const;
/**
 * `THROWN`: items that fly to each field. `APART`: seconds between two items. `FIELDS_APART`: seconds between two fields. `FLIGHT`: seconds in the
 * air.
 */
const THROWN = 3;
const APART = 0.1;
/**
 * With these delays the last item of field 6 starts after 0.1 * 2 + 0.3 * 5 = 1.7 seconds and
 * lands at 2.0.
 */
const FIELDS_APART = 0.3;
const FLIGHT = 0.3;
const TROLLEY = { ahead: 100, scale: 0.8 * DRAWN } as const;
const COMING = ['让开让开，来货了！', '别抢，碎了算谁的？', '一个一个来！', '仓库是我家，不是海！'];

/** 阮姐, the boss of the supermarket, who refills the racks with new goods. */
export class ComBigFlashSaleBoss extends StageWalker {
  gameController!: BigFlashSaleController;
  /**
   * Only x is kept for the way back; y depends on the rack she served last.
   */
  oldPosX = 0;
  canPutNum = A_TRIP;
  /**
   * Chosen in bring and thrown in replenish. The trolley shows only the first of the two.
   */
  private willPutItemIds: readonly [number, number] = [0, 0];
  private bWalking = false;
  private readonly FSM = new SFSM();
  private readonly trolley = new Trolley();
  private speaking!: Speaking;

  get state(): number {
    return this.FSM.curState;
  }

  tryStart(): void {
    const { baseConfig, roleScale } = this.gameController;
    this.oldPosX = this.x;
    this.moveSpeed = baseConfig.npcMoveSpeed;
    this.wear('Supermarket', roleScale * FIGURE);
    this.speaking = mouthOf(this);
    this.addChild(this.trolley, 1);
    this.FSM.rgState(
      ST_WAIT_REPLENISH,
      () => this.load(),
      () => this.waitForWork(),
      null,
    );
    this.FSM.rgState(ST_RUN, () => this.bring(), null, null);
    this.FSM.rgState(ST_REPLENISH, () => this.replenish(), null, null);
    this.FSM.rgState(ST_BACK, () => this.goBack(), null, null);
    this.FSM.setNextState(ST_WAIT_REPLENISH);
  }

  tryUpdate(dt: number): void {
    this.FSM.update(dt);
    if (this.bWalking) this.goOn(dt);
    this.sortIn();
    const name = this.bWalking ? 'gouwuche_run' : 'gouwuche_idle';
    // The time scale below is set only when the animation changes, so a new moveSpeed affects the
    // playing speed from the next switch on.
    if (this.spine?.skeleton.animation === name) return;
    this.play(name);
    const ratio = cfg.get_role_move_anim_db(name)?.playRatioEverHundred;
    this.spine?.setTimeScale(ratio ? (this.moveSpeed / 100) * ratio * NEARER : 1);
  }
  private goTo(x: number, y: number, arrived: () => void): void {
    const side = x > this.x ? 1 : -1;
    // Purely vertical steps keep her side, so the step up to a rack doesn't swing the trolley
    // round.
    if (Math.abs(x - this.x) > 1) {
      this.look(side);
      this.trolley.setPosition(TROLLEY.ahead * side, -4);
      this.trolley.scaleX = side * TROLLEY.scale;
      this.trolley.scaleY = TROLLEY.scale;
    }
    this.targetPos = { x, y };
    this.bWalking = true;
    this.targetFunc = () => {
      // Cleared before the callback, because that may start the next leg and set it again. In the
      // other order the next leg would never move.
      this.bWalking = false;
      arrived();
    };
  }

  private get waiting(): ComBigFlashSaleShelves | null {
    const id = this.gameController.getNextReplenishShelvesId();
    return id ? this.gameController.getShelves(id) : null;
  }
  private load(): void {
    this.canPutNum = A_TRIP;
  }
  private fillTrolley(share: number): void {
    const row = cfg.get_flash_sale_item_db(this.willPutItemIds[0]);
    if (row) this.trolley.fill(share, row.icon);
  }
  private waitForWork(): void {
    const rack = this.waiting;
    if (!rack) return;
    // Puts her straight into the aisle below the rack, so that the first leg in bring runs level.
    this.y = rack.node.y - AISLE;
    this.go(ST_RUN);
  }
  private go(state: number): void {
    this.FSM.setNextState(state);
  }
  private bring(): void {
    const rack = this.waiting;
    if (!rack) {
      this.go(ST_BACK);
      return;
    }
    this.willPutItemIds = this.gameController.getTwoItemIdsWhichAmountMin();
    this.trolley.fill(0, '');
    // On the first rack of a trip the share is 2 / 2 = 1, on the second 1 / 2 = 0.5.
    this.fillTrolley(this.canPutNum / A_TRIP);
    this.speaking.say(randomOne(COMING)!, 2.5);
    const { x, y } = rack.node;
    this.goTo(x, y - AISLE, () => this.goTo(x, y - AT_RACK, () => this.go(ST_REPLENISH)));
  }

  private replenish(): void {
    const rack = this.waiting;
    if (!rack) {
      this.go(ST_BACK);
      return;
    }
    const { gameController: sale } = this;
    this.canPutNum--;
    const kinds = mixKinds(...this.willPutItemIds);
    sale.notifyReplenish(rack.shelvesId);
    // The rack leaves the queue before anything lands, so that `waiting` in land looks for another
    // rack instead of this one.
    sale.removeReplenishShelvesId(rack.shelvesId);
    rack.bInPut = true;
    for (const field of FIELDS) this.flyItem(rack, kinds[field - 1]!, field);
    this.fillTrolley(this.canPutNum / A_TRIP);
  }
  /** Throws items of one kind to a field. Each item that lands fills the whole field, which replaces units taken in the meantime. */
  private flyItem(rack: ComBigFlashSaleShelves, itemId: number, field: number): void {
    const { gameController: sale } = this;
    const from = { x: this.x + this.trolley.x, y: this.y + 38 + 60 };
    for (let copy = 0; copy < THROWN; copy++) {
      const thing = sale.thingInAir(itemId, from);
      const goal = sale.inStore(rack.getItemIcon(field));
      thing.opacity = 0;
      thing.scale = 0.5 * DRAWN;
      sale.move(
        tween(thing)
          .delay(APART * copy + FIELDS_APART * (field - 1))
          .set({ opacity: 255 })
          .parallel(tween(thing).to(FLIGHT, { scale: DRAWN }), tween(thing).jump(FLIGHT, goal, 50))
          .call(() => this.land(rack, itemId, field))
          .removeSelf(),
      );
    }
  }
  private land(rack: ComBigFlashSaleShelves, itemId: number, field: number): void {
    rack.putGoodsByIndex(field, itemId);
    // Field 5 gets its last item after 0.2 + 1.2 + 0.3 = 1.7 seconds, field 6 its first after 1.5
    // + 0.3 = 1.8. So the other fields have had all their items once this check passes.
    if (field !== FIELDS.length) return;
    rack.bInPut = false;
    // After A_TRIP racks she walks back even if more are waiting, since canPutNum is restored only
    // on entering ST_WAIT_REPLENISH.
    this.go(this.canPutNum <= 0 || !this.waiting ? ST_BACK : ST_RUN);
  }
  private goBack(): void {
    this.trolley.fill(0, '');
    this.goTo(this.x, this.y - AISLE, () => this.goTo(this.oldPosX, this.y, () => this.go(ST_WAIT_REPLENISH)));
  }
}
