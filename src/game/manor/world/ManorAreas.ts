import type { Point } from '@/engine/geometry';
import { MIN_Z, Node } from '@/engine/node';
import { picture } from '@/kit/build';
import { ACTOR_RES_TYPE, ActorResNode } from '@/world/actors/ActorResNode';
import { BuildingBase } from '@/world/actors/BuildingBase';
import { theWorld } from '@/world/actors/theWorld';
import { BuildGround } from '@/world/building/BuildGround';
import type { Placeable } from '@/world/building/Placeable';
import { cornersOf, type Standing, stopsAt } from '@/world/building/walls';
import { GameController } from '@/world/control/GameController';
import { populate } from '@/world/control/population';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { random } from '@/zvframework/tools/random';
import { blockOf, blocks, COLUMNS, COTTAGE, hasCell, isCleared, ROWS } from '../land/ground';
import type { BuildingInfo, DecorateInfo } from '../record';
import { MANOR_BLOCK as BLOCK, MANOR_GRID_W } from '../rows';
import { Family } from './Family';
import { ManorBuilding } from './ManorBuilding';
import { ManorDecorate } from './ManorDecorate';
import { ManorHouse } from './ManorHouse';
import { plant } from './ManorHouseTree';
import type { ManorThing } from './ManorThing';
import { Wood } from './Wood';

/** The cell 0 | 0, from the middle of the land's upper edge. Columns and rows count from there in both directions. */
const CENTRE: Point = { x: 0, y: -820 };
/** The block at the end of the lane. */
const WAY_IN = { col: 0, row: 6 } as const;
const PATH: readonly Point[] = [
  { x: 0, y: 70 },
  { x: 20, y: -90 },
  { x: 196, y: -320 },
  { x: 204, y: -590 },
  { x: 52, y: -618 },
];
const STEP = 44;
/** Distance between the trees round the land. */
const APART = 200;
/** Number of kinds of trees. */
const KINDS = 18;

/** The land in the country: a wood with a clearing, on which the player can build. */
export class ManorAreas extends BuildGround {
  declare allBuilds: ManorBuilding[];
  declare allDecorates: ManorDecorate[];
  manorHouse: ManorHouse | null = null;
  bInChangeFoundationMode = false;
  protected override readonly side = MANOR_GRID_W;
  /** Blocks of wood that are left, by their first cells. */
  private readonly woods = new Map<string, Wood>();
  private readonly lawn = new Node('lawn');
  private family: Family | null = null;

  override loadBaseData(): void {
    super.loadBaseData();
    Object.assign(this.actorResData, { type: ACTOR_RES_TYPE.node });
    this.bGlobalUpdate = true;
    this.bBlocking = theWorld.current?.bGameMode ?? false;
  }

  // ——— cells

  protected override get origin(): Point {
    return { x: this.x + CENTRE.x, y: this.y + CENTRE.y };
  }
  protected override hasCell(col: number, row: number): boolean {
    return hasCell(col, row);
  }
  protected override isFree(col: number, row: number): boolean {
    return this.isCanShowFoundation(blockOf(col), blockOf(row));
  }
  protected override isTaken({ colLen, rowLen }: Placeable, col: number, row: number): boolean {
    return col < COTTAGE.col + COTTAGE.cols && COTTAGE.col < col + colLen && row < COTTAGE.row + COTTAGE.rows && COTTAGE.row < row + rowLen;
  }
  /** Whether a block is cleared from the beginning. Like the next method, it takes the block's first cell. */
  isDefaultFoundation(col: number, row: number): boolean {
    return isCleared(col, row);
  }
  isCanShowFoundation(col: number, row: number): boolean {
    return this.isDefaultFoundation(col, row) || game.mgrHouseManor.isFoundationChanged(col, row);
  }

  // ——— look

  override loadRes(): void {
    const node = new ActorResNode(this);
    node.addChild(this.lawn);
    this.setResNode(node);
  }
  /** Lays the ground of a block: forest floor or grass, while building also the lines of its cells. */
  private createSingleFoundation(col: number, row: number): void {
    const size = BLOCK * this.side;
    const lay = (path: string, type?: 'tiled') => {
      const piece = this.lawn.addChild(picture(path, { width: size, height: size }, type));
      piece.setAnchorPoint(0, 0);
      piece.setPosition(CENTRE.x + col * this.side, CENTRE.y + row * this.side);
    };
    if (!this.isCanShowFoundation(col, row)) {
      lay('game/manor/floor');
      return;
    }
    lay('game/manor/clearing');
    if (!theWorld.current?.bGameMode) lay('game/manor/cell', 'tiled');
  }
  /** Lays a path of stones from the lane to the door. */
  private layPath(): void {
    for (const [i, from] of PATH.slice(0, -1).entries()) {
      const way = { x: PATH[i + 1]!.x - from.x, y: PATH[i + 1]!.y - from.y };
      const steps = Math.round(Math.hypot(way.x, way.y) / STEP);
      for (let step = 0; step < steps; step++)
        this.lawn
          .addChild(picture('game/manor/stone'), 1)
          .setPosition(from.x + (way.x * step) / steps + (step % 2 ? 9 : -9), from.y + (way.y * step) / steps);
    }
  }
  override tryUpdateZIndex(): void {
    this.zIndex = MIN_Z + 1;
  }
  override updateInSight(): void {}
  /** Fills the land as soon as the invitation has come, which can be while the player is in town. */
  override updateLazy(): void {
    if (!this.manorHouse && GameController.ins && game.mgrHouseManor.isOpenManor()) this.fill(GameController.ins);
  }

  // ——— things on the land

  /** Builds the land. Before the invitation it is an empty meadow, which saves time. */
  fill(world: GameController): void {
    for (const [col, row] of blocks) this.createSingleFoundation(col, row);
    this.layPath();
    for (const info of game.mgrHouseManor.getBuildingInfos()) this.createBuildByInfo(info);
    for (const info of game.mgrHouseManor.getDecorateInfos()) this.createDecorateByInfo(info);
    this.initHouse(world);
    for (const [i, [col, row]] of blocks.entries()) if (!this.isCanShowFoundation(col, row)) this.growWood(world, col, row, i);
    if (world.bGameMode) this.initTree(world);
    this.family = new Family(this.parent, this.origin);
    MsgHandler.registerListeners(this, {
      MSG_MAP_MANOR_BUILD_CREATE: ({ info }) => this.createBuildByInfo(info),
      MSG_MAP_MANOR_DECORATE_CREATE: ({ info }) => this.createDecorateByInfo(info),
      MSG_MAP_MANOR_BUILD_REMOVE: ({ uid }) => this.unsettle(this.allBuilds, uid),
      MSG_MAP_MANOR_DECORATE_REMOVE: ({ uid }) => this.unsettle(this.allDecorates, uid),
    });
  }
  override destory(): void {
    MsgHandler.removeListeners(this);
    super.destory();
  }
  createBuildByInfo({ buildingId, uid, colIdx, rowIdx }: BuildingInfo): void {
    this.settle(this.allBuilds, new ManorBuilding(buildingId, this.parent), uid, colIdx, rowIdx);
  }
  createDecorateByInfo({ decorateId, uid, colIdx, rowIdx }: DecorateInfo): void {
    this.settle(this.allDecorates, new ManorDecorate(decorateId, this.parent), uid, colIdx, rowIdx);
  }
  private initHouse(world: GameController): void {
    this.manorHouse = new ManorHouse(this.parent);
    const { x, y } = this.getGridMapPos(COTTAGE.col, COTTAGE.row);
    Object.assign(this.manorHouse, { x, y });
    world.addActor(this.manorHouse);
  }
  private growWood(world: GameController, col: number, row: number, seed: number): void {
    const bAside = col === WAY_IN.col && row === WAY_IN.row;
    this.woods.set(`${col}|${row}`, new Wood(world, this.parent, this.getGridMapPos(col, row), seed, bAside));
  }
  /** Plants a ring of trees, at random places. */
  private initTree(world: GameController): void {
    const { x: left, y: foot, width, height } = this.rect;
    const [first, last] = [this.getGridMapPos(COLUMNS[0], ROWS[0]), this.getGridMapPos(COLUMNS[1], ROWS[1])];
    const isClearing = (x: number, y: number) => x > first.x - 100 && x < last.x + 100 && y > first.y - 200 && y < last.y + 100;
    for (let y = foot + height - 100; y > foot - APART; y -= APART)
      for (let x = left + 100; x < left + width + APART; x += APART)
        if (!isClearing(x, y)) plant(world, this.parent, random(1, KINDS), { x: x - random(0, APART), y: y - random(0, APART) });
  }

  // ——— obstacles for walkers

  private get walls(): readonly Standing[] {
    return this.manorHouse ? [...this.allBuilds, this.manorHouse] : this.allBuilds;
  }
  override get corners(): readonly Point[] {
    return cornersOf(this.walls, this.side);
  }
  override stopsAt(point: Point): boolean {
    return stopsAt(this.walls, this.side, point);
  }

  // ——— clearing the wood

  isInChangeFoundationMode(): boolean {
    return this.bInChangeFoundationMode;
  }
  /** Switches the mode for clearing. Returns the new mode, or undefined if nothing changes. */
  changeMode(bChange: boolean): boolean | undefined {
    if (bChange === this.bInChangeFoundationMode) return undefined;
    this.bInChangeFoundationMode = bChange;
    if (bChange) this.hideAllOperate();
    for (const thing of this.all as readonly ManorThing[]) thing.showPlan(bChange);
    for (const wood of this.woods.values()) wood.showSign(bChange);
    if (bChange) this.family?.show();
    else this.family?.hide();
    return bChange;
  }
  /** Asks whether to clear the block of wood at this point, if there is one. */
  askWood(point: Point, fOnDecided: (bCleared: boolean) => void): void {
    const cell = this.getGridXYByPos(point);
    if (!cell) return;
    const [col, row] = [blockOf(cell[0]), blockOf(cell[1])];
    const wood = this.woods.get(`${col}|${row}`);
    if (!wood) return;
    game.mgrHouseManor.changeFoundation(col, row, (bCleared) => {
      if (!this.isVailed()) return;
      if (bCleared) {
        this.woods.delete(`${col}|${row}`);
        this.createSingleFoundation(col, row);
        wood.leave();
      } else wood.stay();
      fOnDecided(bCleared);
    });
  }
}
BuildingBase.registerNpcLogicEntity('ManorAreas', ManorAreas);

populate('game', (world) => {
  if (game.mgrHouseManor.isOpenManor()) (world.manorAreas as ManorAreas | null)?.fill(world);
});
populate('build', (world) => (world.manorAreas as ManorAreas | null)?.fill(world));
