/*
 * Keeps everyone in the station in one map by NPC id and decides who comes in next. update counts
 * down to the next ordinary customer and to the owners of parcels that went home with somebody
 * else, while act gives those present their turn. Ordinary arrivals pass from candidates through
 * createNpcByArr, which draws a person and a weighted wish, to createNpcByIdAndType, which builds
 * and registers the NPC. Owners, recyclers and customers turned into pickups enter directly at
 * that last step.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { RoundTableProbability, randomFloat, randomOne } from '@/zvframework/tools/random';
import { ExpressNpcKind, ExpressNpcType } from '../kinds';
import { ExpressNpc1 } from '../people/ExpressNpc1';
import { ExpressNpc2 } from '../people/ExpressNpc2';
import { ExpressNpc4 } from '../people/ExpressNpc4';
import { ExpressNpc5 } from '../people/ExpressNpc5';
import { ExpressNpc6 } from '../people/ExpressNpc6';
import { ExpressNpc7 } from '../people/ExpressNpc7';
import { ExpressNpc99 } from '../people/ExpressNpc99';
import type { ExpressNpcBase } from '../people/ExpressNpcBase';
import { ExpressNpcStaff } from '../people/ExpressNpcStaff';
import { ExpressNpcThief } from '../people/ExpressNpcThief';
import type { ExpressCustomerTypeRow } from '../rows';
import type { ExpressGameCtl } from './ExpressGameCtl';

/** What each kind of customer does here. */
const kinds: Record<ExpressNpcType, new () => ExpressNpcBase> = {
  [ExpressNpcType.take]: ExpressNpc1,
  [ExpressNpcType.takeAndCode]: ExpressNpc2,
  [ExpressNpcType.takeWrong]: ExpressNpc2,
  [ExpressNpcType.beTakedWrong]: ExpressNpc4,
  [ExpressNpcType.takeAndDamage]: ExpressNpc5,
  [ExpressNpcType.forgetTaked]: ExpressNpc6,
  [ExpressNpcType.send]: ExpressNpc7,
  [ExpressNpcType.recycle]: ExpressNpc99,
  [ExpressNpcType.staff]: ExpressNpcStaff,
  [ExpressNpcType.thief]: ExpressNpcThief,
};

/** The first customer waits outside already. */
const FIRST_CUSTOMER = 1.5;
/** So many others come before the same face is seen again. */
const LATELY = 8;
/** Seconds until somebody finds out that his parcel is at somebody else's home. */
const OWNER_COMES = 15;

/** Who is in the station, staff included, and who comes next with which wish. */
export class ExpressPeople {
  /**
   * Keyed by NPC id, so one person can be present only once; registering an id again replaces the
   * former entry.
   */
  private readonly npcs = new Map<number, ExpressNpcBase>();
  /**
   * Ids of the latest arrivals drawn by createNpcByArr, newest first and at most LATELY long.
   * Owners and recyclers are not noted here.
   */
  private lately: number[] = [];
  /** Seconds since the last customer, and until the next one. */
  private sinceLast = 0;
  private next = FIRST_CUSTOMER;
  /** Places whose parcel went home with the wrong one, and the seconds until the right one comes. */
  private owners: { grid: number; left: number }[] = [];

  constructor(private readonly floor: ExpressGameCtl) {}

  act(dt: number): void {
    // Loops over a copy, since NPCs may be added or removed during their turn. A newcomer gets his
    // first turn on the next call.
    for (const npc of [...this.npcs.values()]) npc.tryUpate(dt);
  }
  update(dt: number): void {
    this.letIn(dt);
    this.updateOwners(dt);
  }

  getCustomerFlowLv(): number {
    const { crazyAddFlow, highFlowAddNum } = game.mgrExpress.config;
    // The bonuses of a crazy time and of high flow don't add up: while the first runs, the second
    // is ignored. The shelves and the machine add theirs in either case.
    const more = this.floor.panel.isCrazyIng() ? crazyAddFlow : this.isHighFlow() ? highFlowAddNum : 0;
    return 1 + more + game.mgrExpress.getShelvesDbData().addFlow + (game.mgrExpress.getMachineData()?.addFlow ?? 0);
  }
  isHighFlow(): boolean {
    const { highFlowDays, highFlowHours } = game.mgrExpress.config;
    // The game clock counts seconds and Date wants milliseconds. Month, day and hour are then read
    // in the time zone of the device.
    const now = new Date(game.mgrGameTimer.getCurTime() * 1000);
    const hour = now.getHours();
    // Configured months count from 1, those of Date from 0. An hour range excludes its end: [11,
    // 13] covers 11:00 to 12:59. A range across midnight has to be given as two, such as [22, 24]
    // and [0, 2].
    return (
      highFlowDays.some(([month, day]) => month === now.getMonth() + 1 && day === now.getDate()) ||
      highFlowHours.some(([from, to]) => from <= hour && hour < to)
    );
  }
  private letIn(dt: number): void {
    this.sinceLast += dt;
    if (this.sinceLast < this.next) return;
    // The wait starts anew even if nobody can come in below, so a full station skips this arrival
    // instead of letting someone in as soon as a place is free.
    this.sinceLast = 0;
    const { customerSpace, customerSpaceRatio, customerMaxCount } = game.mgrExpress.config;
    // A higher flow level shortens the wait. With a customerSpace of 10, a ratio of 0.5 and level
    // 3, the result is 10 / (1 + 0.5 * 2) = 5 seconds, which the random factor spreads from 3.5 to
    // 6.5.
    const space = customerSpace / (1 + customerSpaceRatio * (this.getCustomerFlowLv() - 1));
    this.next = space * randomFloat(0.7, 1.3);
    if (this.customers().length < customerMaxCount) this.createNpcByArr(this.candidates());
  }
  customers(): ExpressNpcBase[] {
    // Everyone but staff counts, so recyclers and thieves also take up room under
    // customerMaxCount.
    return [...this.npcs.values()].filter(({ typeId }) => typeId !== ExpressNpcType.staff);
  }
  /** From the streets that the station delivers to; nobody twice at a time, and new faces first. */
  private candidates(): number[] {
    const streets = game.mgrExpress.getAreaSignedArr();
    const away = Object.values(cfg.get_express_npc_db_map()).filter(
      ({ id, type, areaId }) => type === ExpressNpcKind.simple && streets.includes(areaId) && !this.npcs.has(id),
    );
    const ids = away.map(({ id }) => id);
    const fresh = ids.filter((id) => !this.lately.includes(id));
    // If everybody available came lately, a familiar face is better than none. The list is empty
    // only if nobody from the signed streets is away.
    return fresh.length > 0 ? fresh : ids;
  }
  createNpcByArr(npcIds: readonly number[]): boolean {
    const [empty, full] = this.floor.shelves.getGridGoodsCount();
    const npcId = randomOne(npcIds);
    // With no parcel on the shelves nobody comes, not even to send one.
    if (full === 0 || npcId === undefined) return false;
    const { take, takeAndCode, takeWrong, takeAndDamage, forgetTaked, send } = ExpressNpcType;
    // forgetTaked can be drawn only while a shelf place is empty. beTakedWrong is left out because
    // updateOwners brings those customers.
    const types = [take, takeAndCode, takeWrong, takeAndDamage, ...(empty > 0 ? [forgetTaked] : []), send];
    const machineId = game.mgrExpress.getMachineId();
    // The weights depend on the machine owned; a type without a weight for it gets 0.
    const weighted = types.map((type) => ({ type, weight: cfg.get_express_customer_type_db(type)!.weight[machineId] ?? 0 }));
    const type = RoundTableProbability(weighted, 'weight')?.type;
    if (type === undefined) return false;
    this.createNpcByIdAndType(npcId, type);
    this.lately = [npcId, ...this.lately].slice(0, LATELY);
    return true;
  }
  createNpcByIdAndType(npcId: number, typeId: ExpressNpcType, bNotInit = false): ExpressNpcBase {
    const npc = new kinds[typeId]();
    // Registered before init, so the NPC can already be found by its id while it sets itself up.
    // Callers that pass bNotInit follow with a setup call of their own, such as askFor.
    this.npcs.set(npcId, npc);
    npc.init({ npcId, typeId, gameCtl: this.floor, parent: this.floor.getNodeRoot(), bNotInit });
    return npc;
  }

  /** Somebody has gone home with the parcel of that place. */
  expectOwner(grid: number): void {
    this.owners.push({ grid, left: OWNER_COMES });
  }
  private updateOwners(dt: number): void {
    for (const owner of this.owners) owner.left -= dt;
    // At most one owner comes per update. If no candidate is free, the entry stays with its time
    // below zero and is tried again on the next update.
    const due = this.owners.find(({ left }) => left <= 0);
    const npcId = due && randomOne(this.candidates());
    if (!due || npcId === undefined) return;
    this.owners = this.owners.filter((owner) => owner !== due);
    (this.createNpcByIdAndType(npcId, ExpressNpcType.beTakedWrong, true) as ExpressNpc4).askFor(due.grid);
  }
  /** A question is settled, and what is left is a parcel to be fetched. */
  becomePickup(npc: ExpressNpcBase, grids: readonly number[]): void {
    // Id and position are read before the old NPC is destroyed, because the new customer takes
    // over both and appears on the same spot.
    const { npcId, position } = npc;
    npc.destroy();
    const customer = this.createNpcByIdAndType(npcId, ExpressNpcType.take, true) as ExpressNpc1;
    customer.position = position;
    customer.initByNpc4(grids);
    customer.clickNpcCircle();
  }

  isCanGenerateRecycleNpc(): boolean {
    return !this.customers().some(({ typeId }) => typeId === ExpressNpcType.recycle);
  }
  createNpcRecycle(): void {
    // Takes the first recycler in the table and doesn't check whether he is already here;
    // isCanGenerateRecycleNpc answers that beforehand.
    const buyer = Object.values(cfg.get_express_npc_db_map()).find(({ type }) => type === ExpressNpcKind.recycler);
    if (buyer) this.createNpcByIdAndType(buyer.id, ExpressNpcType.recycle);
  }

  typeOf({ typeId }: ExpressNpcBase): ExpressCustomerTypeRow {
    return cfg.get_express_customer_type_db(typeId)!;
  }
  getNpc(npcId: number): ExpressNpcBase | undefined {
    return this.npcs.get(npcId);
  }
  getNpcs(): ReadonlyMap<number, ExpressNpcBase> {
    return this.npcs;
  }
  /** Nobody says anything that matters. */
  isQuiet(): boolean {
    // Staff may talk without breaking the quiet, and a station without customers counts as quiet.
    return this.customers().every(({ dialog, bubble1 }) => !dialog && !bubble1);
  }
  removeNpc(npc: ExpressNpcBase): void {
    // The id may already belong to a successor, as after becomePickup. Comparing the NPC itself
    // keeps a late removal of the old one from deleting the new one.
    if (this.npcs.get(npc.npcId) === npc) this.npcs.delete(npc.npcId);
  }
}
