import { cfg } from '@/cfg';
import { ASSET, assets, type SpriteFrame } from '@/engine/assets';
import { Component } from '@/engine/component';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { type Tween, tween } from '@/engine/tween';
import { picture, show } from '@/kit/build';
import type { HouseMovingCameraFollow } from '@/world/stage/HouseMovingCameraFollow';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';
import { randomGotArrayDatas, randomGotArrayDatasAndChangeArr, randomOne, shuffle } from '@/zvframework/tools/random';
import { time } from '@/zvframework/tools/texts';
import { DialogBase } from '@/zvframework/view/DialogBase';
import type { vBigFlashSaleDialog } from '../views/vBigFlashSaleDialog';
import type { BigFlashSaleRoleController } from './BigFlashSaleRoleController';
import type { ComBigFlashSaleBoss } from './ComBigFlashSaleBoss';
import type { ComBigFlashSaleNpc } from './ComBigFlashSaleNpc';
import type { ComBigFlashSaleShelves } from './ComBigFlashSaleShelves';
import { DRAWN, WATCH_POSES } from './places';
import { type Roller, SELF, type Units } from './team';

/** A place at a rack: the number of the rack from 1 on, and the place 1 to 5. */
export interface Booking {
  bookedshelvesId: number;
  bookedshelvesPosIndex: number;
}
/** Distance from which shoppers come to watch somebody on the floor. */
const WATCH_DISTANCE = 460;
/** Seconds until the hint for taps from afar may come again. */
const HINT_SECONDS = 1.5;
/** Seconds between two drum beats. */
const BEAT = 0.5;
const THING = 40;
const IN_AIR = 1000;

/** Runs a sale: the people in the store, their places at the racks, the refills, and the result. */
export class BigFlashSaleController extends Component {
  readonly roleScale = 1.2;
  readonly shelvesPosNum = 5;
  // Set by `flashSaleStore`
  shelves: ComBigFlashSaleShelves[] = [];
  npcs: ComBigFlashSaleNpc[] = [];
  bigFlashSaleRoleController!: BigFlashSaleRoleController;
  comBigFlashSaleBoss!: ComBigFlashSaleBoss;
  // Set by `vBigFlashSaleDialog`
  panel!: vBigFlashSaleDialog;
  cameraFollow!: HouseMovingCameraFollow;

  restFlahSaleTime = 0;
  startTime = 0;
  bStart = false;
  bEnd = false;
  readonly keyShelves = new Map<number, ComBigFlashSaleShelves>();
  /** The person at each place, by rack and place. */
  readonly shelvesPosInfo: Record<number, Record<number, number>> = {};
  readonly waitReplenishShelvesIds: number[] = [];
  readonly watchPoses = WATCH_POSES;
  rollRole: Roller | null = null;
  /** Flights of goods, which stop while the sale is paused. */
  private moving: Tween<object>[] = [];
  /** `bDrums`: whether somebody drums in this frame. `untilBeat`: seconds until the next beat. */
  private bDrums = false;
  private untilBeat = 0;
  private readonly noted = new Set<string>();
  private toldAt = 0;

  get baseConfig() {
    return game.mgrCataclysm.baseConfig;
  }

  // ——— the start

  tryStart(): void {
    this.initShelves();
    this.initNpcs();
    this.buildRole();
    this.startTime = time();
    this.restFlahSaleTime = this.baseConfig.saleTime;
    this.bStart = true;
  }
  /** Puts two kinds of goods on each rack. No kind comes again before all have been used. */
  private initShelves(): void {
    const all = Object.values(cfg.get_flash_sale_item_db_map()).map(({ id }) => id);
    let pool: number[] = [];
    for (const [i, rack] of this.shelves.entries()) {
      rack.shelvesId = i + 1;
      rack.gameController = this;
      this.keyShelves.set(rack.shelvesId, rack);
      rack.build();
      if (pool.length === 0) pool = [...all];
      const [kindA = 0, kindB = kindA] = randomGotArrayDatasAndChangeArr(pool, 2);
      rack.putGoods([kindA, kindB]);
    }
  }
  /** Sets up the shoppers. The first ones are the player's helpers, in the order in which they were chosen. */
  private initNpcs(): void {
    const all = Object.values(cfg.get_flash_sale_npc_db_map()).map(({ id }) => id);
    const ids = randomGotArrayDatas(all, this.npcs.length);
    for (const [k, npc] of this.npcs.entries()) {
      Object.assign(npc, { gameController: this, roleId: k + 1, npcId: ids[k] ?? 0, friendInfo: this.panel.context.friendInfos[k] ?? null });
      npc.tryStart();
    }
  }
  private buildRole(): void {
    const { bigFlashSaleRoleController: role, comBigFlashSaleBoss: boss } = this;
    role.gameController = this;
    role.skillId = this.panel.context.skillId;
    role.enter();
    boss.gameController = this;
    boss.tryStart();
    this.cameraFollow.target = role.node;
  }

  // ——— each frame

  tryUpdate(dt: number): void {
    if (!this.bStart || this.bEnd) return;
    this.bigFlashSaleRoleController.tryUpdate(dt);
    if ('vBigFlashSaleExplainDialog' in DialogBase.CUR_VIEWS) return;
    this.panel.tryUpdate(dt);
    const moving = this.moving;
    this.moving = [];
    for (const one of moving) if ((one.target as Node).isValid && one.advance(dt) < 0) this.moving.push(one);
    for (const rack of this.shelves) rack.tryUpdate(dt);
    for (const npc of this.npcs) npc.tryUpdate(dt);
    this.comBigFlashSaleBoss.tryUpdate(dt);
    this.beat(dt);
    this.restFlahSaleTime -= dt;
    if (this.restFlahSaleTime <= 0) this.doOver();
  }

  /** Tells a player who taps from afar where to stand, once for several quick taps. */
  tellWhere(): void {
    if (time() - this.toldAt < HINT_SECONDS) return;
    this.toldAt = time();
    game.mgrTip.showMsgTip('请到取货区域内取货！');
  }

  /** Writes to the console, each text once, because shoppers look for a rack several times a second. */
  private note(what: string): void {
    if (this.noted.has(what)) return;
    this.noted.add(what);
    console.log(what);
  }

  // ——— places at the racks

  getShelves(shelvesId: number): ComBigFlashSaleShelves {
    return this.keyShelves.get(shelvesId)!;
  }
  private placesOf(shelvesId: number): Record<number, number> {
    return (this.shelvesPosInfo[shelvesId] ??= {});
  }
  bookingLocation(roleId: number, shelvesId: number): boolean {
    if (this.getShelves(shelvesId).bInWarning) return false;
    const places = this.placesOf(shelvesId);
    for (let position = 1; position <= this.shelvesPosNum; position++) {
      if (places[position] === roleId) {
        this.note('已预订过！');
        return false;
      }
      if (places[position]) continue;
      places[position] = roleId;
      return true;
    }
    this.note('位置已满,预订失败！');
    return false;
  }
  getBookedshelvesId(roleId: number): Booking | null {
    for (const { shelvesId } of this.shelves)
      for (const [position, holder] of Object.entries(this.placesOf(shelvesId)))
        if (holder === roleId) return { bookedshelvesId: shelvesId, bookedshelvesPosIndex: Number(position) };
    return null;
  }
  cancelLocation(roleId: number): void {
    for (const places of Object.values(this.shelvesPosInfo))
      for (const position of Object.keys(places)) if (places[Number(position)] === roleId) delete places[Number(position)];
  }
  getUsedPosNum(shelvesId: number): number {
    return Object.keys(this.placesOf(shelvesId)).length;
  }
  isPosFull(shelvesId: number): boolean {
    return this.getUsedPosNum(shelvesId) >= this.shelvesPosNum;
  }
  placeOf({ bookedshelvesId, bookedshelvesPosIndex }: Booking): Point {
    const rack = this.getShelves(bookedshelvesId);
    const place = rack.getPosNode(bookedshelvesPosIndex);
    return { x: rack.node.x + place.x, y: rack.node.y + place.y };
  }
  /** Returns a rack with the fewest people, and among these one with the most goods. */
  findShelvesId(_roleId: number): number | undefined {
    const open = this.shelves.filter((rack) => !rack.bInWarning && rack.getItemAmount() > 0);
    const fewest = Math.min(this.shelvesPosNum, ...open.map(({ shelvesId }) => this.getUsedPosNum(shelvesId)));
    const calm = open.filter(({ shelvesId }) => this.getUsedPosNum(shelvesId) === fewest);
    if (calm.length === 0) {
      this.note('出错！找不到可抢购的货架！');
      return undefined;
    }
    const most = Math.max(...calm.map((rack) => rack.getItemAmount()));
    return randomOne(calm.filter((rack) => rack.getItemAmount() === most))!.shelvesId;
  }
  /** Returns the nearest rack without a line, or null. */
  nearestToGuard(x: number): ComBigFlashSaleShelves | null {
    const free = this.shelves.filter(({ bInWarning }) => !bInWarning);
    return free.reduce<ComBigFlashSaleShelves | null>(
      (best, rack) => (best && Math.abs(best.node.x - x) <= Math.abs(rack.node.x - x) ? best : rack),
      null,
    );
  }

  // ——— refilling racks

  /** Returns the two kinds of which the racks hold most, because the store room is left with most of them, too. */
  getTwoItemIdsWhichAmountMin(): [number, number] {
    const stock = Object.values(cfg.get_flash_sale_item_db_map()).map(({ id }) => ({
      id,
      total: this.shelves.reduce((sum, rack) => sum + rack.getItemAmount(id), 0),
    }));
    shuffle(stock);
    stock.sort((a, b) => b.total - a.total);
    return [stock[0]!.id, stock[1]!.id];
  }
  addWaitReplenishShelvesId(shelvesId: number): void {
    if (!this.waitReplenishShelvesIds.includes(shelvesId)) this.waitReplenishShelvesIds.push(shelvesId);
  }
  getNextReplenishShelvesId(): number {
    return this.waitReplenishShelvesIds[0] ?? 0;
  }
  removeReplenishShelvesId(shelvesId: number): void {
    const index = this.waitReplenishShelvesIds.indexOf(shelvesId);
    if (index >= 0) this.waitReplenishShelvesIds.splice(index, 1);
  }
  notifyReplenish(shelvesId: number): void {
    for (const npc of this.npcs) npc.tryToReplenishShelves(shelvesId);
  }

  // ——— skills used against other shoppers

  useSkill(accountId: string): void {
    if (accountId === SELF) this.bigFlashSaleRoleController.useSkill();
    else for (const npc of this.npcs) npc.useSkill(accountId);
  }
  tryDrummingNpc(position: Point): void {
    this.bDrums = true;
    for (const npc of this.npcs) npc.tryBeDrumming(position);
  }
  /** Beats the drum, and shakes the floor with it. */
  private beat(dt: number): void {
    if (!this.bDrums) return;
    this.bDrums = false;
    this.untilBeat -= dt;
    if (this.untilBeat > 0) return;
    this.untilBeat = BEAT;
    game.mgrSound.play(SOUND.gong);
    tween(this.node.parent!).to(0.04, { y: 4 }).to(0.1, { y: 0 }).start();
  }
  tryBeWarnNpc(shelvesId: number): void {
    for (const npc of this.npcs) npc.tryBeWarn(shelvesId);
  }
  /** Sends the nearest shoppers to watch, as many as find room around the person on the floor. */
  startRolling(roller: Roller): void {
    this.rollRole = roller;
    const { x, y } = roller.node;
    const away = (npc: ComBigFlashSaleNpc) => Math.hypot(npc.x - x, npc.y - y);
    const curious = this.npcs.filter((npc) => npc !== roller && npc.isCurious() && away(npc) <= WATCH_DISTANCE).sort((a, b) => away(a) - away(b));
    for (const [i, pose] of this.watchPoses.entries()) curious[i]?.goWatching(roller, pose);
  }

  // ——— flying goods

  /** Returns the place of a node in the room in which people walk. */
  inStore(node: Node): Point {
    return this.node.toLocal(node.toWorld());
  }
  move(one: Tween<Node>): void {
    this.moving.push(one as unknown as Tween<object>);
  }
  showIcon(node: Node, icon: string): void {
    const sprite = node.getComponent(Sprite)!;
    const frame = assets.cached<SpriteFrame>(icon, ASSET.spriteFrame);
    if (!frame || sprite.spriteFrame !== frame) show(sprite, icon);
  }
  thingInAir(itemId: number, from: Point): Node {
    const thing = this.node.addChild(picture(cfg.get_flash_sale_item_db(itemId)!.icon, { width: THING, height: THING }), IN_AIR);
    thing.scale = DRAWN;
    return thing.setPosition(from.x, from.y);
  }
  /** Lets one unit fly from its field to a person. */
  flyUnit(itemId: number, from: Node, to: Point, landed?: () => void): void {
    const thing = this.thingInAir(itemId, this.inStore(from));
    this.move(
      tween(thing)
        .parallel(tween(thing).to(0.3, { scale: DRAWN / 2 }), tween(thing).jump(0.3, to, 50))
        .call(() => landed?.())
        .removeSelf(),
    );
  }

  // ——— the end

  getTeamBuyedItemInfo(): Units {
    const team: Units = {};
    for (const { friendInfo, buyedItemInfo } of this.npcs)
      if (friendInfo) for (const [itemId, units] of Object.entries(buyedItemInfo)) team[Number(itemId)] = (team[Number(itemId)] ?? 0) + units;
    return team;
  }
  private get totals() {
    return {
      selfBuyedItemInfo: { ...this.bigFlashSaleRoleController.buyedItemInfo },
      teamBuyedItemInfo: this.getTeamBuyedItemInfo(),
      helpers: this.panel.helpers,
      passTime: time() - this.startTime,
    };
  }
  /** Stores the goods so far. The player gets them if the page is closed now. */
  keepSale(): void {
    if (!this.bEnd) game.mgrShift.keep('mgrCataclysm', this.totals);
  }
  /** Stores what helpers have taken. Without goods of the player's own nothing is stored, so that a closed page brings the ticket back. */
  keepTeam(): void {
    if (this.bigFlashSaleRoleController.getBuyedAmount() > 0) this.keepSale();
  }
  /** Ends the sale once. `bQuiet`: without showing the bill, because the player can't read it now. */
  doOver(bQuiet = false): void {
    if (!this.bStart || this.bEnd) return;
    this.bEnd = true;
    this.bigFlashSaleRoleController.stopMove();
    game.mgrCataclysm.settleShift(this.totals, bQuiet ? null : () => this.panel.closeDialog(true));
  }
}
