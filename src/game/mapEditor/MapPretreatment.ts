import { ASSET } from '@/engine/assets';
import { Component } from '@/engine/component';
import { overlaps, type Point, type Rect } from '@/engine/geometry';
import { Graphics } from '@/engine/graphics';
import { Node } from '@/engine/node';
import { platform } from '@/engine/platform/platform';
import { words } from '@/kit/build';
import { color } from '@/kit/style';
import type { MapFile } from '@/world/mapFile';
import { MeshBuilder } from '@/world/nav/MeshBuilder';
import type { MeshPolygon } from '@/world/nav/MeshPolygon';
import type { MeshTriangle } from '@/world/nav/MeshTriangle';
import { writeMesh } from '@/world/nav/meshFile';
import { PolygonGrid } from '@/world/nav/PolygonGrid';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { GameRemoteRouter } from '@/zvframework/network/GameRemoteRouter';
import { elementsOf } from './layers';
import { mapFileNow } from './mapFileNow';

/** The file `cfg/outlines1`: walls and water. */
export interface Outlines {
  /** The box of each wall, measured from the position of its element: left, bottom, right, top. */
  walls: Record<string, [number, number, number, number]>;
  water: [number, number, number, number][];
}
interface Work {
  builder: MeshBuilder;
  passes: Generator<number, void>;
  area: Rect;
  /** Passes of the mesh builder so far. */
  count: number;
  done: () => void;
}

const CELL = 200;
/** Milliseconds that the work may take in each frame. */
const PORTION = 12;
/** Seconds between two drawings of the progress. */
const LOOK = 1;
/** Most triangles for which the circles around them are drawn as well. */
const FEW = 1500;

const corners = ({ x, y, width, height }: Rect): Point[] => [
  { x, y },
  { x: x + width, y },
  { x: x + width, y: y + height },
  { x, y: y + height },
];
const boxAt = ([left, bottom, right, top]: readonly number[], { x, y }: Point = { x: 0, y: 0 }): Rect => ({
  ...{ x: x + left!, y: y + bottom! },
  ...{ width: right! - left!, height: top! - bottom! },
});

/**
 * Component of the map's root. It works out the walkable ground for the present state of the editor, shows it, and finds test paths. For the whole
 * map ctrl and 1 also write the files.
 */
export class MapPretreatment extends Component {
  /** Whether `begin` works out the ground. Otherwise only the elements of the map are saved. */
  static bHandleAngle = false;
  /** Distance between the points on the border of the area. */
  protected readonly spacing: number = 2000;
  protected readonly filePath: string = 'resources/cfg/navigationMeshData1.json';
  protected get bHandleAngle(): boolean {
    return MapPretreatment.bHandleAngle;
  }

  polygons: MeshPolygon[] = [];
  labels: Node[] = [];
  startPos: Point | null = null;
  endPos: Point | null = null;
  private outlines: Outlines | null = null;
  private mapFile: MapFile | null = null;
  private known: Readonly<Record<string, readonly string[]>> = {};
  private graphics!: Graphics;
  /** The middle of the area, the origin for the mesh builder. */
  private middle: Point = { x: 0, y: 0 };
  private work: Work | null = null;
  private lookIn = 0;
  private grid: PolygonGrid | null = null;

  override onLoad(): void {
    this.getGraphics();
    this.load('outlines1', () => {});
  }
  private load(name: 'outlines1' | 'buildingAndNpcData1', done: () => void): void {
    game.mgrDirector.loadRes(`cfg/${name}`, ASSET.json, (_error, asset) => {
      if (!this.isValid || !asset) return;
      if (name === 'outlines1') this.outlines = asset.data as Outlines;
      else this.mapFile = asset.data as MapFile;
      done();
    });
  }
  override onDestroy(): void {
    MsgHandler.removeListeners(this);
  }
  private getGraphics(): void {
    this.graphics = this.node.addChild(new Node('ways'), 1).addComponent(Graphics);
  }
  get bShown(): boolean {
    return this.work !== null || this.grid !== null;
  }

  /**
   * Loads the map's files, then works out the ground of the whole map if `bHandleAngle` is set. `known`: names of the elements that were loaded, by
   * layer, so that saving also removes deleted ones.
   */
  begin(known: Readonly<Record<string, readonly string[]>>): void {
    Reflect.set(globalThis, 'MapPretreatment', this);
    this.known = known;
    this.load('outlines1', () => this.load('buildingAndNpcData1', () => this.pretreat()));
  }
  private pretreat(): void {
    const { mapWidth: width, mapHeight: height } = this.mapFile!;
    if (this.bHandleAngle) this.trianglation({ x: -width / 2, y: -height / 2, width, height }, () => this.registerKeyboard());
    else this.registerKeyboard();
  }

  // ——— the ground

  /** Begins to work out the ground in an area. The progress is drawn meanwhile. */
  trianglation(area: Rect, done: () => void = () => {}): void {
    this.clear();
    this.middle = { x: area.x + area.width / 2, y: area.y + area.height / 2 };
    const outlines = this.wallsIn(area).map((wall) => corners(wall).map((point) => this.inside(point)));
    const builder = new MeshBuilder(area.width, area.height, this.spacing, outlines);
    this.work = { builder, passes: builder.trianglation(), area, count: 0, done };
    this.lookIn = LOOK;
  }
  clear(): void {
    Object.assign(this, { polygons: [], startPos: null, endPos: null, work: null, grid: null });
    this.graphics.clear();
    this.unlabel();
  }

  private wallsIn(area: Rect): Rect[] {
    if (!this.outlines) return [];
    const { walls, water } = this.outlines;
    const standing = this.node.children.flatMap(elementsOf).flatMap((element) => {
      const wall = walls[element.name] ?? walls[element.prefabName];
      return wall ? [boxAt(wall, element)] : [];
    });
    const all = [...standing, ...water.map((strip) => boxAt(strip))].filter((wall) => overlaps(wall, area));
    return all.map((wall) => {
      const [x, y] = [Math.max(wall.x, area.x), Math.max(wall.y, area.y)];
      const width = Math.min(wall.x + wall.width, area.x + area.width) - x;
      return { x, y, width, height: Math.min(wall.y + wall.height, area.y + area.height) - y };
    });
  }
  private inside({ x, y }: Point): Point {
    return { x: x - this.middle.x, y: y - this.middle.y };
  }

  override update(dt: number): void {
    const { work } = this;
    if (!work) return;
    for (const until = platform.ticks() + PORTION; platform.ticks() < until; ) {
      const { done, value } = work.passes.next();
      if (!done) {
        work.count = value;
        continue;
      }
      console.log('迭代完成:', work.count);
      this.work = null;
      work.builder.toConvexPolygon();
      this.polygons = work.builder.polygons;
      this.grid = new PolygonGrid(work.area.width, work.area.height, CELL, this.polygons);
      this.drawPolygon();
      work.done();
      return;
    }
    this.lookIn -= dt;
    if (this.lookIn > 0) return;
    this.lookIn = LOOK;
    console.log('迭代次数:', work.count);
    this.drawTriangles(work.builder);
  }

  findTriangle(at: Point): MeshTriangle | undefined {
    const point = this.inside(at);
    return this.polygons.flatMap(({ triangles }) => triangles).find((triangle) => triangle.containsPoint(point));
  }
  isWalkable(at: Point): boolean {
    return this.grid?.findPolygon(this.inside(at))?.bObstacle === false;
  }

  /** Shows the tapped polygon and its neighbours; after a second tap also the path between the two. */
  tap(at: Point): void {
    const point = this.inside(at);
    // On a side that two polygons share, the later one counts.
    const polygon = this.polygons.findLast((one) => one.containsPoint(point));
    if (!this.grid || !polygon) return;
    this.startPos = this.endPos;
    this.endPos = point;
    this.drawPolygon();
    this.drawOneNeighbours(polygon);
    const way = this.startPos ? this.grid.findPath(this.startPos, point) : [];
    if (way.length === 0) return;
    Object.assign(this.graphics, { strokeColor: color.white, lineWidth: 6 });
    for (const [i, { x, y }] of way.entries()) i ? this.graphics.lineTo(x, y) : this.graphics.moveTo(x, y);
    this.graphics.stroke();
    this.graphics.fillColor = color.plate;
    for (const { x, y } of way) this.graphics.circle(x, y, 8).fill();
  }

  // ——— drawing

  private drawTriangles({ delaunay: { triangles }, points, intersectBound, intersectEdge }: MeshBuilder): void {
    const { graphics } = this;
    this.fresh();
    for (const triangle of triangles) {
      const { pointA, pointB, pointC, bObstacle } = triangle;
      this.fill([pointA, pointB, pointC], bObstacle);
      this.outline([pointA, pointB, pointC], color.leaf, 3);
      if (triangles.length > FEW) continue;
      const { center, R } = triangle.getOutsideCircle();
      Object.assign(graphics, { strokeColor: color.white, lineWidth: 2 });
      graphics.circle(center.x, center.y, R).stroke();
    }
    graphics.fillColor = color.white;
    for (const { x, y } of points) graphics.circle(x, y, 10).fill();
    for (const [edge, strokeColor] of [
      [intersectBound, color.sun],
      [intersectEdge, color.plate],
    ] as const)
      if (edge) this.outline([edge.START, edge.END], strokeColor, 4 / this.node.parent!.scale);
  }
  drawPolygon(): void {
    this.fresh();
    for (const polygon of this.polygons) this.drawOnePolygon(polygon);
  }
  drawOnePolygon({ points, bObstacle }: MeshPolygon): void {
    this.fill(points, bObstacle);
    this.outline(points, bObstacle ? color.tomato : color.leaf, bObstacle ? 2 : 4);
  }
  /** Draws a polygon, its number, the numbers of its corners, and the outlines of its neighbours. */
  drawOneNeighbours(polygon: MeshPolygon): void {
    for (const one of polygon.neighbours) this.outline(one.points, color.plate, 6);
    this.outline(polygon.points, color.sun, 8);
    this.unlabel();
    const label = (says: number, { x, y }: Point, size: number) => {
      const { node } = words(`[${says}]`, 'note', { size, color: color.white, outline: { color: color.ink, width: 3 } });
      this.labels.push(this.graphics.node.addChild(node).setPosition(x, y));
    };
    for (const [k, point] of polygon.points.entries()) label(k + 1, point, 20);
    label(polygon.UUID, polygon.centerOfGravity, 30);
  }
  private unlabel(): void {
    for (const label of this.labels) label.destroy();
    this.labels = [];
  }
  private fresh(): void {
    this.graphics.node.setPosition(this.middle.x, this.middle.y);
    this.graphics.clear();
  }
  private fill(points: readonly Point[], bObstacle: boolean): void {
    Object.assign(this.graphics, { fillColor: bObstacle ? color.tomato : color.leaf, fillAlpha: 0.3 });
    this.graphics.polygon(points).fill();
    this.graphics.fillAlpha = 1;
  }
  private outline(points: readonly Point[], strokeColor: number, lineWidth: number): void {
    Object.assign(this.graphics, { strokeColor, lineWidth });
    this.graphics.polygon(points).stroke();
  }

  // ——— the files

  registerKeyboard(): void {
    MsgHandler.registerListeners(this, { MSG_ON_KEY_DOWN: this.onMsgKeyDown });
  }
  onMsgKeyDown(key: string): void {
    if (key === 'ctrl_1') this.save();
  }
  save(): void {
    if (!GameRemoteRouter.instance) {
      console.error('请打开服务器后, 再次点击');
      return;
    }
    if (this.bHandleAngle) this.saveNavigationData();
    this.saveBuildingAndNpcData();
    console.log('保存成功!');
  }
  saveNavigationData(): void {
    this.keep(this.filePath, writeMesh(this.polygons));
  }
  saveBuildingAndNpcData(): void {
    this.keep('resources/cfg/buildingAndNpcData1.json', mapFileNow(this.mapFile!, this.node.children, this.known));
  }
  private keep(filePath: string, data: unknown): void {
    GameRemoteRouter.instance?.sendMsgToServer({ route: 'keepInFile', data: { filePath, data } });
  }
}

/** Like `MapPretreatment`, but with more points on the border, for a part of the map. */
export class MapPretreatment2 extends MapPretreatment {
  static override bHandleAngle = false;
  protected override readonly spacing = 200;
  protected override readonly filePath = 'resources/cfg/navigationMeshData2.json';
  protected override get bHandleAngle(): boolean {
    return MapPretreatment2.bHandleAngle;
  }
}
