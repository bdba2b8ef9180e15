import type { Point } from '@/engine/geometry';
import { MIN_Z, type Node } from '@/engine/node';
import { picture } from '@/kit/build';
import { ACTOR_RES_TYPE, ActorResNode } from '@/world/actors/ActorResNode';
import { placeOnMap } from '@/world/actors/place';
import { theWorld } from '@/world/actors/theWorld';
import { BuildGround } from '@/world/building/BuildGround';
import { cornersOf, DOORSTEP, stopsAt } from '@/world/building/walls';
import { GameController } from '@/world/control/GameController';
import { populate } from '@/world/control/population';
import { game } from '@/zvframework/game';
import { wanderers } from '@/zvframework/leadTo';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { isPolygonIntersectPolygon } from '@/zvframework/tools/geometry';
import type { BuildInfo, DecorateInfo } from '../record';
import { MAP_BUILD_GRID_W } from '../rows';
import { MapBuildBuild } from './MapBuildBuild';
import { MapBuildDecorate } from './MapBuildDecorate';
import { notUse } from './notUse';

const NAME = 'MapBuildArea';
/** Map units from the outermost cells to the edge of the lawn. */
const KERB = 28;

/** A building ground of the new district, with the shops and ornaments that stand on it according to the record. */
export class MapBuildArea extends BuildGround {
  readonly areaId = Number(this.name.slice(NAME.length));
  readonly colLen: number;
  readonly rowLen: number;
  protected override readonly side = MAP_BUILD_GRID_W;

  constructor(name: string, id: number, parent: Node) {
    super(name, id, parent);
    placeOnMap(this, game.mgrGame.mapBuilds[game.mgrGame.mapId]);
    this.colLen = Math.floor(this.width / MAP_BUILD_GRID_W);
    this.rowLen = Math.floor(this.height / MAP_BUILD_GRID_W);
  }
  override loadBaseData(): void {
    Object.assign(this.actorResData, { type: ACTOR_RES_TYPE.node });
    this.bBlocking = theWorld.current?.bGameMode ?? false;
    MsgHandler.registerListeners(this, {
      MSG_MAP_BUILD_BUILD_CREATE: ({ info }) => this.createBuildByInfo(info),
      MSG_MAP_BUILD_DECORATE_CREATE: ({ info }) => this.createDecorateByInfo(info),
      MSG_MAP_BUILD_BUILD_REMOVE: ({ uid }) => this.unsettle(this.allBuilds, uid),
      MSG_MAP_BUILD_DECORATE_REMOVE: ({ uid }) => this.unsettle(this.allDecorates, uid),
    });
  }
  override destory(): void {
    MsgHandler.removeListeners(this);
    super.destory();
  }

  /** The lower left corner of the cells, which lie in the middle of the ground. */
  protected override get origin(): Point {
    return { x: this.x + (this.width - this.colLen * this.side) / 2, y: this.y + (this.height - this.rowLen * this.side) / 2 };
  }
  protected override hasCell(col: number, row: number): boolean {
    return col >= 0 && col < this.colLen && row >= 0 && row < this.rowLen;
  }
  /** Whether a cell can be used. Nothing from `notUse`, such as beehives, may cover even a corner of it. */
  protected override isFree(col: number, row: number): boolean {
    const taken = notUse[this.areaId];
    if (!taken) return true;
    const x = col * this.side;
    const y = row * this.side;
    const side = this.side;
    const cell = [
      { x, y },
      { x: x + side, y },
      { x: x + side, y: y + side },
      { x, y: y + side },
    ];
    return !isPolygonIntersectPolygon(cell, taken.corners) && !isPolygonIntersectPolygon(taken.corners, cell);
  }

  /** Shows lawn and cells only on the building screen. */
  override loadRes(): void {
    const node = new ActorResNode(this);
    if (!theWorld.current?.bGameMode) {
      const size = { width: this.colLen * this.side, height: this.rowLen * this.side };
      const lawn = node.addChild(picture('game/building/lawn', { width: size.width + 2 * KERB, height: size.height + 2 * KERB }, 'sliced'));
      lawn.setPosition(this.width / 2, this.height / 2);
      const cells = node.addChild(picture('game/building/cell', size, 'tiled'));
      cells.setAnchorPoint(0, 0);
      cells.setPosition(this.origin.x - this.x, this.origin.y - this.y);
    }
    const taken = notUse[this.areaId];
    if (taken) {
      const bed = node.addChild(picture(taken.picture)).setAnchorPoint(0, 0);
      bed.setPosition(this.origin.x - this.x + taken.at.x, this.origin.y - this.y + taken.at.y);
    }
    this.setResNode(node);
  }
  override tryUpdateZIndex(): void {
    this.zIndex = MIN_Z + 1;
  }
  override updateInSight(): void {}

  // ——— obstacles for walkers, and filling the ground

  override get corners(): readonly Point[] {
    return cornersOf(this.allBuilds, this.side);
  }
  override stopsAt(point: Point): boolean {
    return stopsAt(this.allBuilds, this.side, point);
  }

  /** Adds all shops and ornaments that the save has on this ground. */
  fill(): void {
    for (const info of game.mgrMapBuild.getAreaBuildInfos(this.areaId)) this.createBuildByInfo(info);
    for (const info of game.mgrMapBuild.getAreaDecorateInfos(this.areaId)) this.createDecorateByInfo(info);
  }
  private createBuildByInfo({ areaId, buildId, uid, colIdx, rowIdx }: BuildInfo): void {
    if (areaId === this.areaId) this.settle(this.allBuilds, new MapBuildBuild(buildId, this.parent), uid, colIdx, rowIdx);
  }
  private createDecorateByInfo({ areaId, decorateId, uid, colIdx, rowIdx }: DecorateInfo): void {
    if (areaId === this.areaId) this.settle(this.allDecorates, new MapBuildDecorate(decorateId, this.parent), uid, colIdx, rowIdx);
  }
}

/** Map units from a shop's door to the place in front of it to which the player is led. */
const PAVEMENT = DOORSTEP / 2;
/** Returns the way to the player's nearest open shop; without one, to 小盛, who plans the district. */
function wayToOwnShop(): Point | undefined {
  const areas = (GameController.ins?.allMapBuildAreas ?? []) as MapBuildArea[];
  const role = game.mgrGame.getRolePos();
  const doors = areas
    .flatMap(({ allBuilds }) => allBuilds)
    .filter(({ uid }) => {
      const info = game.mgrMapBuild.getBuildInfo(uid);
      return info && !info.bBuildIng && !info.bRemoveIng;
    })
    .map(({ x, y, width }) => ({ x: x + width / 2, y: y + PAVEMENT }));
  const far = ({ x, y }: Point) => Math.hypot(x - role.x, y - role.y);
  return doors.sort((a, b) => far(a) - far(b))[0] ?? game.mgrGame.getWayTo('NPCxiaosheng');
}
wanderers.ownShop = { bDoor: true, where: wayToOwnShop };

for (const mode of ['game', 'build'] as const)
  populate(mode, (world) => {
    const { mapBuilds, mapId } = game.mgrGame;
    const areas = Object.keys(mapBuilds[mapId] ?? {})
      .filter((name) => name.startsWith(NAME))
      .map((name) => world.addActor(new MapBuildArea(name, 0, world.node)));
    world.allMapBuildAreas = areas;
    for (const area of areas) area.fill();
  });
