import { cfg } from '@/cfg';
import { Component } from '@/engine/component';
import type { Point } from '@/engine/geometry';
import { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import type { Touch } from '@/engine/touch';
import { ambientAt } from '@/world/light/ambientAt';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { EXPRESS_STAFF_SUPER_ID, ExpressNpcType } from '../kinds';
import type { ExpressNpcBase } from '../people/ExpressNpcBase';
import type { vExpressGameDialog } from '../views/vExpressGameDialog';
import { ExpressEvents } from './ExpressEvents';
import type { ExpressGratuity } from './ExpressGratuity';
import type { ExpressMachine } from './ExpressMachine';
import { ExpressPeople } from './ExpressPeople';
import { ExpressQueueSystem } from './ExpressQueueSystem';
import type { ExpressRecycle } from './ExpressRecycle';
import type { ExpressRoleCtl } from './ExpressRoleCtl';
import type { ExpressShelves } from './ExpressShelves';
import type { ExpressSpeech } from './ExpressSpeech';
import { ExpressTill } from './ExpressTill';
import { type ExpressPoolNodeType, PartPool } from './parts';

/** How strong they are beside the day. */
const LAMPS = 1;
const PLACES = 10;
const PLACE_WIDTH = 60;
/** Longer frames would let patience jump. */
const LONGEST_FRAME = 0.1;

/** The floor of the station for one shift: what stands there, in which order it acts, and who is meant by a touch. */
export class ExpressGameCtl extends Component {
  // Set where the floor is built
  role!: ExpressRoleCtl;
  role2!: ExpressRoleCtl;
  shelves!: ExpressShelves;
  machine!: ExpressMachine;
  recycle!: ExpressRecycle;
  gratuity!: ExpressGratuity;
  speech!: ExpressSpeech;
  nodeRoot!: Node;
  nodeRoom!: Node;
  nodeRandomMoveArea!: Node;
  nodeRandomScareArea!: Node;
  nodeQueueLocRoot!: Node;
  nodeQueue2LocRoot!: Node;
  nodeSend!: Node;

  panel!: vExpressGameDialog;
  queueSystem: Record<number, ExpressQueueSystem> = {};

  readonly people = new ExpressPeople(this);
  readonly till = new ExpressTill(this);
  readonly events = new ExpressEvents(this);
  private readonly pools = new PartPool();

  override start(): void {
    Reflect.set(globalThis, 'ExpressGameCtl', this);
    for (const child of this.nodeRoot.children) if (child.zIndex === 0) child.zIndex = Math.round(-child.y);
    this.queueSystem = { 1: this.queueFrom(this.nodeQueueLocRoot), 2: this.queueFrom(this.nodeQueue2LocRoot) };
    const second = game.mgrGameRole.gameRoleId === 2;
    this.role.node.active = !second;
    this.role2.node.active = second;
    if (second) this.role = this.role2;
    this.role.tryStart();
    for (const part of [this.shelves, this.recycle, this.machine, this.gratuity]) part.tryStart(this);
    this.events.begin();
    for (const { id } of game.mgrExpress.getAllStaffInfos()) this.people.createNpcByIdAndType(id, ExpressNpcType.staff);
    const enter = (staffId: number) => void this.people.createNpcByIdAndType(staffId, ExpressNpcType.staff);
    MsgHandler.registerListeners(this, {
      MSG_EXPERSS_LV_UP: this.onLevelUp,
      MSG_EXPERSS_MACHINE_UP: () => this.machine.refreshUnlock(true),
      MSG_EXPERSS_SHELVES_UP: this.onShelvesUp,
      MSG_EXPERSS_REFRESH_GOLD: () => this.panel.refreshGold(),
      MSG_EXPRESS_STAFF_HIRE: ({ staffId }: { staffId: number }) => enter(staffId),
      MSG_EXPRESS_STAFF_FIRE: ({ staffId }: { staffId: number }) => this.people.getNpc(staffId)?.doFire(),
      MSG_EXPRESS_SUPER_STAFF_HIRE: () => enter(EXPRESS_STAFF_SUPER_ID),
    });
  }
  override onDestroy(): void {
    if (Reflect.get(globalThis, 'ExpressGameCtl') === this) Reflect.deleteProperty(globalThis, 'ExpressGameCtl');
    this.pools.close();
  }
  private queueFrom(root: Node): ExpressQueueSystem {
    const { x, y } = root.children[0]!;
    return new ExpressQueueSystem(Array.from({ length: PLACES }, (_, i) => ({ x: x + PLACE_WIDTH * i, y })));
  }

  // ——— each frame in which nothing lies over the floor

  tryUpdate(dt: number): void {
    const time = Math.max(0, Math.min(LONGEST_FRAME, dt));
    this.role.tryUpdate(time);
    this.people.act(time);
    this.events.act(time);
    for (const part of [this.shelves, this.recycle, this.machine, this.gratuity]) part.tryUpdate(time);
    this.people.update(time);
    this.events.update(time);
  }

  // ——— where things are

  /** The day comes in by the door and goes again; the lamps keep half of it off. */
  refreshLight(): void {
    const town = game.mgrGame.lightSyParam[game.mgrGame.mapId];
    if (!town) return;
    const [red, green, blue] = ambientAt(town, game.mgrGameTimer.getHour()).map((value) => Math.round((value + 255 * LAMPS) / (1 + LAMPS)));
    this.nodeRoom.color = (red! << 16) | (green! << 8) | blue!;
  }

  getNodeRoot(): Node {
    return this.nodeRoot;
  }
  getRandomMoveArea(): Node {
    return this.nodeRandomMoveArea;
  }
  getGridTakePos(grid: number): Point {
    return this.shelves.placeInFront(grid);
  }
  enterQueue(queueId: number, npcId: number): boolean {
    return this.queueSystem[queueId]!.enter(npcId);
  }
  exitQueue(queueId: number, npcId: number): void {
    this.queueSystem[queueId]!.exit(npcId);
  }
  getQueueLocPoint(queueId: number, npcId: number, out: Point): boolean {
    return this.queueSystem[queueId]!.getLocPoint(npcId, out);
  }
  getQueueQueuePoint(queueId: number, npcId: number, out: Point): boolean {
    return this.queueSystem[queueId]!.getQueuePoint(npcId, out);
  }
  getPoolNode(kind: ExpressPoolNodeType): Node {
    return this.pools.get(kind);
  }
  putPoolNode(kind: ExpressPoolNodeType, node: Node): void {
    this.pools.put(kind, node);
  }
  generateTitleNode(): Node {
    return this.getPoolNode('title');
  }
  setTitle(title: Node, text: string): void {
    title.getComponentInChildren(Label)!.string = text;
  }

  // ——— touched

  /** The first one who is meant takes it. */
  touchGame(touch: Touch): void {
    if (!touch.isClick()) return;
    if (this.events.checkClick(touch)) return;
    // Anybody may stand before others and before the shelves: what is over the heads comes first, and who they are last.
    const people = [...this.people.getNpcs().values()];
    if (people.some((npc) => npc.checkSigns(touch))) return;
    for (const part of [this.shelves, this.recycle, this.gratuity]) if (part.checkClick(touch)) return;
    people.some((npc) => npc.checkBody(touch));
  }
  clickNpcCircle(npc: ExpressNpcBase): void {
    npc.clickNpcCircle();
  }
  clickNpcScare(npc: ExpressNpcBase): void {
    npc.cry();
  }
  clickNpcTitle(npc: ExpressNpcBase): void {
    npc.clickNpcCircle();
  }
  clickShelves(grid: number): void {
    const customer = [...this.people.getNpcs().values()].find((npc) => npc.clickShelves(grid));
    if (customer) this.role.throwTo(customer.x);
    else this.shelves.refuse(grid);
  }

  // ——— the station grows

  /** A cloud of stars where something new has come. */
  burst(at: Point): void {
    game.mgrTip.playParticleOnce('Quor_star_once_01', at.x, at.y);
  }
  private onShelvesUp(): void {
    this.shelves.refreshShelvesLv(true);
    for (const npc of this.people.getNpcs().values()) npc.doUpgradeShelves();
  }
  private onLevelUp(): void {
    this.panel.refreshLv();
    const lv = game.mgrExpress.getCurLv();
    const arrive = () => {
      if (this.isValid && cfg.get_express_title_db(lv)!.bUnlockRecycle) this.recycle.refreshUnlock(true);
    };
    const talk = () => void game.mgrDirector.openDialog('vExpressOptionDialog', { bBoss: true, lv, fOnDialogClose: arrive });
    game.mgrDirector.openDialog('vExpressLevelUpDialog', { lv, fOnDialogClose: talk });
  }
}
