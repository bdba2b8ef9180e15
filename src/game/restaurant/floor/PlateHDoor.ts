import { cfg } from '@/cfg';
import { Component } from '@/engine/component';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { game } from '@/zvframework/game';
import { extractOne, RoundTableProbability, random, Turns } from '@/zvframework/tools/random';
import type { Demand, Hurry, PlateEaterGroupRow } from '../rows';
import type { EaterGroup, PlateEater } from './PlateEater';
import type { PlateGameCtl } from './PlateGameCtl';

/** Ids of the guests' figures: 1 to `ORDINARY`, and `BIG` for the guest who eats for six. Each figure is in the restaurant at most once at a time. */
const ORDINARY = 19;
const BIG = 20;
/** Seconds between two remarks of the first guest in the queue. */
const REMARKS = { least: 5, most: 9 };
/**
 * `after`: shifts before any guests are in a hurry. Afterwards one in `each` groups has to go soon. The first of these comes when all tables are
 * taken.
 */
const HURRY = { after: 3, each: 5 };
/** Remark of a guest who can't sit down because of used plates. */
const PLATES = '那桌盘子收了，我就坐。';

const hurries = new Turns<Hurry>();

/** The door: lets groups in while there is room, keeps the queue, and leads the first to a free table. */
export class PlateHDoor extends Component {
  /** The parent of all places in the queue. */
  nodeWaitLineRoot!: Node;
  nodeBorn!: Node;

  gameCtl!: PlateGameCtl;
  readonly GENERATE_GROUP_TIME_MIN = 3;
  readonly GENERATE_GROUP_TIME_MAX = 5;
  waitEaterGroupInfos: EaterGroup[] = [];
  nextGenerateGroupNeedTime = 0.3;
  canUseSimpleEaterIds: number[] = [];
  canUseBigEaterIds: number[] = [];
  private silence = REMARKS.least;
  /** Remarks about today's occasion that no guest has made yet. */
  private news: string[] = [];
  /** Number of groups until the next one that is in a hurry. */
  private calm = 0;

  tryStart(gameCtl: PlateGameCtl): void {
    this.gameCtl = gameCtl;
    this.nextGenerateGroupNeedTime = 0.3;
    this.canUseSimpleEaterIds = Array.from({ length: ORDINARY }, (_, i) => i + 1);
    this.canUseBigEaterIds = [BIG];
    this.news = [...(gameCtl.occasion?.waits ?? [])];
    this.calm = HURRY.each - 1;
  }
  tryUpdate(dt: number): void {
    this.tryGenerateGroup(dt);
    this.tryAllocationGroup();
    this.tryRemark(dt);
  }
  /** Lets the first guest in the queue say something now and then. */
  private tryRemark(dt: number): void {
    this.silence = this.waitEaterGroupInfos.length > 0 ? this.silence - dt : REMARKS.least;
    if (this.silence > 0 || this.gameCtl.bSomebodySpeaks) return;
    this.silence = random(REMARKS.least, REMARKS.most);
    const { config, eaters } = this.waitEaterGroupInfos[0]!;
    const bUsed = this.gameCtl.tables.some(({ isUsed }) => isUsed);
    eaters[0]!.says(this.news.shift() ?? (bUsed ? PLATES : this.gameCtl.sayOnce(config.waits)));
  }

  getWaitPosByIdx(index: number): Point | undefined {
    return this.nodeWaitLineRoot.children[index]?.position;
  }
  getLeavePos(): Point {
    return this.nodeBorn.position;
  }
  getCanUseIds(type: number): number[] {
    return type === 0 ? this.canUseSimpleEaterIds : this.canUseBigEaterIds;
  }
  putEaterToPool(eater: PlateEater): void {
    this.getCanUseIds(eater.config.type).push(eater.eaterId);
  }

  private tryGenerateGroup(dt: number): void {
    this.nextGenerateGroupNeedTime -= dt;
    if (this.nextGenerateGroupNeedTime > 0) return;
    const waiting = this.waitEaterGroupInfos.reduce((sum, { eaters }) => sum + eaters.length, 0);
    if (waiting >= this.nodeWaitLineRoot.children.length - 2) return;
    const rows = Object.values(cfg.get_plate_eater_group_db_map()).filter(
      ({ type, demand2, from }) => from <= this.gameCtl.level && this.getCanUseIds(type).length >= (demand2.length > 0 ? 2 : 1),
    );
    const config = RoundTableProbability(rows, 'weight');
    if (!config) return;
    const group: EaterGroup = { eaters: [], config, doorIdx: this.waitEaterGroupInfos.length, tableIdx: -1 };
    this.waitEaterGroupInfos.push(group);
    this.gameCtl.allEaterGroup.push(group);
    if (game.mgrPlate.shiftsDone >= HURRY.after) this.hasten(group);
    const orders = config.demand2.length > 0 ? [config.demand1, config.demand2] : [config.demand1];
    for (const [seat, order] of orders.entries()) {
      const eater = this._generateEater(config, order);
      eater.setDoorPosIdx(waiting + seat);
      eater.setGroupInfo(group);
      eater.setSeatIdx(seat);
      group.eaters.push(eater);
    }
    const { occasion } = this.gameCtl;
    const [hungriest] = group.eaters.map((eater) => eater.getAllRemand()).sort((a, b) => b.length - a.length);
    // The last dish of the guest with the longest order becomes the one of today's occasion.
    if (occasion && hungriest && hungriest.length > 1) hungriest.at(-1)!.dishId = occasion.dish;
    this.nextGenerateGroupNeedTime = random(10 * this.GENERATE_GROUP_TIME_MIN, 10 * this.GENERATE_GROUP_TIME_MAX) / 10;
  }
  /** Puts a group in a hurry now and then: it has to go soon, and wants to be served before guests who came earlier. */
  private hasten(group: EaterGroup): void {
    const { hurries: reasons = [] } = group.config;
    if (this.calm-- > 0 || reasons.length === 0) return;
    this.calm = HURRY.each - 1;
    group.hurry = hurries.draw(reasons);
  }
  private _generateEater(config: PlateEaterGroupRow, order: Demand): PlateEater {
    const eater = this.gameCtl.getEaterFromPool(extractOne(this.getCanUseIds(config.type))!);
    eater.node.position = this.nodeBorn.position;
    eater.tryStart(this.gameCtl, config);
    eater.doGenerateDemand(order);
    return eater;
  }

  private tryAllocationGroup(): void {
    if (this.waitEaterGroupInfos.length === 0) return;
    const table = this.gameCtl.getCanUseTable();
    if (!table) return;
    const group = this.waitEaterGroupInfos.shift()!;
    group.tableIdx = table.tableIdx;
    group.doorIdx = -1;
    for (const eater of group.eaters) {
      eater.setDoorPosIdx(-1);
      eater.speaking.hush();
    }
    table.doSetNewEaterGroup(group);
    let place = 0;
    for (const [i, waiting] of this.waitEaterGroupInfos.entries()) {
      waiting.doorIdx = i;
      for (const eater of waiting.eaters) eater.setDoorPosIdx(place++);
    }
  }
}
