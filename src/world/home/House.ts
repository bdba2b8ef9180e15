import { contains, overlaps, type Point, type Rect } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { BoxCollider } from '@/engine/physics/collider';
import { Sprite } from '@/engine/sprite';
import { picture, show } from '@/kit/build';
import { darkness, windowSky } from '@/kit/windowSky';
import { clamp } from '@/zvframework/tools/data';
import { FloorWays } from '../nav/FloorWays';
import { DEPTH } from './depth';
import { ComHouseBrowsingChangeFloor, ComHouseBrowsingDoor, ComHouseBrowsingOutDoor } from './doors';
import type { Furniture } from './Furniture';
import { DOOR, type DoorPlan, GARDEN, type HomePlan, homePlans, LEDGE, LOW_WALL, type RoomPlan, SIDE_WALL, SKIRTING } from './plans';
import { FURNITURE_USE_TYPE } from './rows';

/** The floor of a room, or the part of a wall on which things hang. */
export interface Room extends Rect {
  roomId: number;
  /** Whether this is part of a wall, where nobody walks. */
  bWall?: boolean;
}

/** The wall behind a room has the id of the room plus this. */
const WALLS = 100;
/** Returns the room in front of a wall, whose light also falls on the things on the wall. The id of a room stays as it is. */
export const roomBefore = (roomId: number): number => roomId % WALLS;
/** Height of the part of a wall on which things can hang. */
const HANGING = 80;

const STONE = 0xfff3dc;
const STONE_SHADE = 0xe0cfc4;
const WOOD = 0xcfa078;
const SHADE = 0x3b2a6b;
const DUSK = 0x34256e;
const INK = 0x4a3346;
/** For each hand of a clock: hours for one turn, and its length. */
const HANDS = [
  [12, 7],
  [1, 11],
] as const;
/** Fractions of red, green and blue that the garden loses at night. */
const DARKER = [0.52, 0.46, 0.2];
/** `UNLIT`: opacity of the shade over an empty room at night. `THINGS`: fractions of red, green and blue that furniture loses in such a room. */
const UNLIT = 100;
const THINGS = [0.32, 0.34, 0.18];
/** Space that a person needs beside, below and above the point where they stand. */
const FEET = { side: 21, below: 3, above: 13 } as const;
/** Pieces block this much less than their squares on each side, so that people get through between two of them. */
const SLIM = 8;
/** Size of the places where the player leaves the house or takes the stairs. */
const THRESHOLD = { width: 110, height: 56 };
const WALL_FOOT = 10;

/** Returns white with less red, green and blue. `part`: how much of `less` counts, 0–1. */
function shade(less: readonly number[], part: number): number {
  const [r, g, b] = less.map((share) => Math.round(255 * (1 - share * part))) as [number, number, number];
  return (r << 16) | (g << 8) | b;
}
/** Adds a picture by its lower left corner. */
function put(parent: Node, path: string, { x, y, width, height }: Rect, color = 0xffffff, type: Sprite['type'] = 'tiled', z = 0): Node {
  const node = parent.addChild(picture(path, { width, height }, type), z);
  node.setAnchorPoint(0, 0);
  node.color = color;
  return node.setPosition(x, y);
}
const flat = (parent: Node, box: Rect, color: number, opacity = 255): Node => {
  const node = put(parent, '2d/ui/_common/singleColor', box, color, 'sliced');
  node.opacity = opacity;
  return node;
};

/** One floor of a house with its garden, still without furniture. Its coordinates are those of the scene. */
export class House extends Node {
  readonly plan: HomePlan;
  readonly roomInfo: Record<number, Room> = {};
  /** Pieces of walls that may hide what stands behind them: `wallH` and its segments. */
  readonly layerUi: Node[] = [];
  readonly doors: ComHouseBrowsingDoor[] = [];
  readonly nodeOut: ComHouseBrowsingOutDoor | null = null;
  readonly nodeChangeFloor: ComHouseBrowsingChangeFloor | null = null;
  /** Walls, solid for everybody who walks. */
  readonly walls = this.addChild(new Node('walls'));
  /** The first room's floor and the wall behind it, whose looks the player can change. */
  private readonly surfaces: { floor?: Node; wall?: Node } = {};
  private readonly barriers: Rect[] = [];
  /** Ways round walls and furniture. */
  private ways: FloorWays | null = null;
  /** Ways that also lead round beds, for all walks that don't end in a bed. */
  private strolls: FloorWays | null = null;
  private readonly roomRoot = this.addChild(new Node('roomRoot'));
  private readonly ground = this.addChild(new Node('ground'));
  private readonly outside: Node[] = [];
  /** Things on the walls that came with the house. */
  private readonly left: Node[] = [];
  private readonly hands: { hand: Node; hours: number }[] = [];
  private readonly dusks: Record<number, { floor: Node; walls: Node[] }> = {};

  constructor(prefab: string) {
    super('house');
    const plan = homePlans[prefab];
    if (!plan) throw new Error(`no house is built like "${prefab}"`);
    this.plan = plan;
    this.setAnchorPoint(0, 0);
    this.setContentSize(plan.width, plan.height);
    if (plan.bUpstairs) this.layCorridor();
    else this.layGarden();
    for (const room of plan.rooms) this.addRoom(room);
    if (plan.wall) {
      const { id, ...wall } = plan.wall;
      this.roomInfo[id] = { roomId: id, bWall: true, ...wall };
    }
    this.buildWalls();
    for (const door of plan.doors) this.addDoor(door);
    const [out, stairs] = [plan.out, plan.stairs];
    if (out) this.nodeOut = this.addThreshold('nodeOut', out, ComHouseBrowsingOutDoor);
    if (stairs) this.nodeChangeFloor = this.addThreshold('nodeChangeFloor', stairs, ComHouseBrowsingChangeFloor);
  }

  isInRoom(point: Point): number {
    return Object.values(this.roomInfo).find((room) => contains(room, point))?.roomId ?? 0;
  }

  /** Returns the point of a floor that is nearest to a tap. */
  floorAt({ x, y }: Point): Point {
    const on = ({ x: left, y: foot, width, height }: Room): Point => ({
      x: clamp(x, left + FEET.side, left + width - FEET.side),
      y: clamp(y, foot + FEET.below, foot + height - FEET.above),
    });
    const far = (point: Point) => Math.hypot(point.x - x, point.y - y);
    const rooms = Object.values(this.roomInfo).filter(({ bWall }) => !bWall);
    return rooms.map(on).sort((a, b) => far(a) - far(b))[0] ?? { x, y };
  }
  private waysRound(barriers: readonly Rect[]): FloorWays {
    const { side, below, above } = FEET;
    const closed = barriers.map(({ x, y, width, height }) => ({
      x: x - side,
      y: y - above,
      width: width + 2 * side,
      height: height + above + below,
    }));
    const { width, height } = this.plan;
    return new FloorWays({ x: GARDEN.side, y: GARDEN.below, width: width - 2 * GARDEN.side, height: height - GARDEN.below }, closed);
  }
  private get floor(): FloorWays {
    this.ways ??= this.waysRound(this.barriers);
    return this.ways;
  }
  /** Returns the way through doors and round furniture. */
  wayTo(from: Point, to: Point): Point[] {
    return this.floor.wayTo(from, to);
  }
  /** Returns a way for the family, which also leads round beds. */
  strollTo(from: Point, to: Point): Point[] {
    return (this.strolls ?? this.floor).wayTo(from, to);
  }
  isClear(from: Point, to: Point): boolean {
    return (this.strolls ?? this.floor).isClear(from, to);
  }
  /** Makes furniture solid, as long as everything can still be reached from `from`. If the house is too full, people walk through its furniture. */
  furnish(pieces: readonly Furniture[], from: Point): void {
    const solid = pieces.filter(({ row }) => !row.interactiveType && !row.bCarpet && row.type === FURNITURE_USE_TYPE.onFloor);
    const slim = ({ x, y, width, height }: Rect) => ({ x: x + SLIM, y: y + SLIM, width: width - 2 * SLIM, height: height - 2 * SLIM });
    const boxes = solid.map(slim);
    const rooms = Object.values(this.roomInfo).filter(({ bWall }) => !bWall);
    const used = pieces.filter(({ row }) => row.interactiveType).map(({ box }) => box);
    const ways = this.waysRound([...this.barriers, ...boxes]);
    if (!ways.reachesAll(from, [...rooms, ...used])) return;
    const strolls = this.waysRound([...this.barriers, ...boxes, ...pieces.filter(({ bBed }) => bBed).map(slim)]);
    if (strolls.reachesAll(from, rooms)) this.strolls = strolls;
    for (const box of boxes) this.solid(box);
    this.ways = ways;
  }

  /** Changes the floor or the wallpaper. */
  cover(surface: 'floor' | 'wall', path: string): void {
    const node = this.surfaces[surface];
    if (!node) return;
    node.color = 0xffffff;
    show(node.getComponent(Sprite)!, path);
  }

  /** Hides wall decorations that came with the house where the player has hung something else. */
  makeRoom(things: readonly Furniture[]): void {
    const hung = things.filter(({ row }) => row.type === FURNITURE_USE_TYPE.onWall);
    for (const old of this.left) {
      const box: Rect = { x: old.x - old.width / 2, y: old.y - old.height / 2, width: old.width, height: old.height };
      old.active = !hung.some((thing) => overlaps(thing.box, box));
    }
  }

  /** Moves the low walls into the scene, and sorts them among the people. */
  raise(scene: Node): void {
    for (const piece of this.layerUi) scene.addChild(piece, DEPTH.of(piece.y));
  }

  /** Sets the clocks, and darkens the house by the hour. Rooms stay light if a lamp burns or somebody is awake there. */
  shine(hour: number, lit: ReadonlySet<number>, things: readonly Furniture[]): void {
    const night = darkness(hour);
    const outside = shade(DARKER, night);
    for (const { hand, hours } of this.hands) hand.angle = (-360 * hour) / hours;
    for (const node of this.outside) node.color = outside;
    for (const [roomId, { floor, walls }] of Object.entries(this.dusks)) {
      const dark = lit.has(Number(roomId)) ? 0 : night;
      floor.opacity = UNLIT * dark;
      for (const wall of walls) wall.opacity = UNLIT * dark;
    }
    const unlit = shade(THINGS, night);
    for (const thing of things) thing.tint = lit.has(thing.roomId) ? 0xffffff : unlit;
  }

  // ——— ground

  private layGarden(): void {
    const { width, height } = this.plan;
    this.outside.push(put(this.ground, 'game/home/lawn', { x: -400, y: -300, width: width + 800, height: height + 600 }));
    const plant = (name: string, x: number, y: number) => {
      const node = this.ground.addChild(picture(`game/home/${name}`), Math.round(this.plan.height - y));
      this.outside.push(node.setPosition(x, y + node.height / 2));
    };
    for (let y = 40; y < height; y += 150)
      for (const [i, x] of [GARDEN.side - 110, width - GARDEN.side + 104].entries())
        plant((y + i * 150) % 300 < 150 ? 'tree' : 'bush', x - (i ? -1 : 1) * ((y * 7) % 50), y);
    for (let x = GARDEN.side + 60; x < width - GARDEN.side; x += 190) if (Math.abs(x - (this.plan.out?.x ?? 0)) > 110) plant('bush', x, (x % 14) - 8);
  }

  /** Draws the corridor outside the door, with the neighbours' things. */
  private layCorridor(): void {
    const { width, height } = this.plan;
    this.outside.push(put(this.ground, 'game/home/terrazzo', { x: -400, y: -300, width: width + 800, height: height + 600 }));
    const left = (x: number, name: string, y = 8) => {
      const node = this.ground.addChild(picture(`game/home/${name}`));
      this.outside.push(node.setPosition(x, y + node.height / 2));
    };
    const [first, last] = [GARDEN.side, width - GARDEN.side];
    for (const x of [first + 90, first + 172, last + 70]) left(x, 'scallions', x > last ? 150 : 4);
    for (const x of [first - 80, last - 120]) left(x, 'slippers', x > first ? 18 : 190);
  }

  private addRoom(room: RoomPlan): void {
    const { id, x, y, width, height, rise, wall, floor, ground, hangs } = room;
    const node = this.roomRoot.addChild(new Node(`room${id}`)).setPosition(x, y);
    node.setAnchorPoint(0, 0);
    node.setContentSize(width, height);
    this.roomInfo[id] = { roomId: id, x, y, width, height };
    const bBack = this.isAtBack(room);
    const boards = put(this.ground, `game/home/${ground}`, room, floor);
    this.surfaces.floor ??= boards;
    flat(this.ground, { x, y: y + height - 8, width, height: 8 }, SHADE, 34);
    if (bBack) {
      const paper = put(this.ground, 'game/home/stripes', { x, y: y + height, width, height: rise }, wall);
      this.surfaces.wall ??= paper;
      flat(this.ground, { x, y: y + height, width, height: SKIRTING }, STONE);
      if (!this.plan.wall) this.roomInfo[id + WALLS] = { roomId: id + WALLS, bWall: true, x, y: y + height + SKIRTING, width, height: HANGING };
      for (const [what, at] of hangs) this.hang(what, x + at, y + height);
    }
    this.dusks[id] = { floor: flat(this.ground, { x, y, width, height: height + (bBack ? rise : 0) }, DUSK, 0), walls: [] };
  }
  private isAtBack({ rise }: RoomPlan): boolean {
    return rise > LOW_WALL;
  }
  private hang(what: string, x: number, foot: number): void {
    const paint = (name: string) => {
      const node = this.ground.addChild(picture(`game/home/${name}`));
      return node.setPosition(x, what === 'stairs' ? foot + node.height / 2 - 6 : foot + 58);
    };
    const thing = paint(what);
    if (what === 'window') windowSky(thing, { x: 0, y: -2, size: 0.5 });
    // On a large wall the player's things may also cover a window.
    if (what !== 'stairs' && (what !== 'window' || this.plan.wall)) this.left.push(thing);
    if (what === 'clock')
      for (const [hours, height] of HANDS) {
        const hand = flat(thing, { x: 0, y: 0, width: 3, height }, INK);
        hand.setAnchorPoint(0.5, 0);
        this.hands.push({ hand, hours });
      }
  }

  // ——— walls

  private solid({ x, y, width, height }: Rect): void {
    this.barriers.push({ x, y, width, height });
    const node = new Node('wall').setPosition(x + width / 2, y + height / 2);
    Object.assign(node.addComponent(BoxCollider), { solid: true, friction: 0, size: { width, height } });
    this.walls.addChild(node);
  }
  /** Returns the parts of a wall that remain between the openings of doors. */
  private between(from: number, to: number, doors: readonly number[]): [from: number, to: number][] {
    const parts: [number, number][] = [];
    let start = from;
    for (const door of [...doors].sort((a, b) => a - b)) {
      if (door < from || door > to) continue;
      parts.push([start, door - DOOR / 2]);
      start = door + DOOR / 2;
    }
    return [...parts, [start, to]];
  }

  private buildWalls(): void {
    const { rooms } = this.plan;
    const left = GARDEN.side;
    const right = this.plan.width - GARDEN.side;
    const front = rooms.filter((room) => !this.isAtBack(room));
    const back = rooms.filter((room) => this.isAtBack(room));
    if (front.length) this.buildLowWall(front, left, right);
    const { rise } = back[0]!;
    const roof = back[0]!.y + back[0]!.height;
    // The outer walls, and the ledge above the highest wall.
    const foot = GARDEN.below;
    const edge = (box: Rect) => flat(this.ground, box, STONE);
    edge({ x: left - SIDE_WALL, y: foot - WALL_FOOT, width: right - left + 2 * SIDE_WALL, height: WALL_FOOT });
    flat(this.ground, { x: left - SIDE_WALL, y: foot - WALL_FOOT - 5, width: right - left + 2 * SIDE_WALL, height: 5 }, STONE_SHADE);
    edge({ x: left - SIDE_WALL, y: roof + rise, width: right - left + 2 * SIDE_WALL, height: LEDGE });
    for (const x of [left - SIDE_WALL, right]) edge({ x, y: foot, width: SIDE_WALL, height: roof + rise - foot });
    this.solid({ x: left - 40, y: foot - 40, width: right - left + 80, height: 40 });
    this.solid({ x: left - 40, y: roof - 4, width: right - left + 80, height: 40 });
    for (const x of [left - 40, right]) this.solid({ x, y: foot, width: 40, height: roof - foot });
    for (const row of [front, back]) this.buildSideWalls(row);
  }
  /** Builds the wall between the front and the back rooms, which is low enough to see the rooms behind it. */
  private buildLowWall(front: readonly RoomPlan[], left: number, right: number): void {
    const top = front[0]!.y + front[0]!.height;
    const wallH = new Node('wallH1').setPosition(0, top);
    const passages = this.plan.doors.filter(({ bBack }) => bBack).map(({ x }) => x);
    for (const room of front)
      for (const [from, to] of this.between(room.x, room.x + room.width, passages)) {
        const segment = wallH.addChild(new Node('segment')).setPosition(from, 0);
        segment.setAnchorPoint(0, 0);
        segment.setContentSize(to - from, LOW_WALL + LEDGE);
        put(segment, 'game/home/stripes', { x: 0, y: 0, width: to - from, height: LOW_WALL }, room.wall);
        flat(segment, { x: 0, y: 0, width: to - from, height: 6 }, STONE);
        this.dusks[room.id]!.walls.push(flat(segment, { x: 0, y: 0, width: to - from, height: LOW_WALL }, DUSK, 0));
        flat(segment, { x: -SIDE_WALL / 2, y: LOW_WALL, width: to - from + SIDE_WALL, height: LEDGE }, STONE);
        flat(segment, { x: -SIDE_WALL / 2, y: LOW_WALL, width: to - from + SIDE_WALL, height: 3 }, STONE_SHADE);
      }
    this.layerUi.push(wallH);
    for (const [from, to] of this.between(left - 40, right + 40, passages))
      this.solid({ x: from, y: top, width: to - from, height: LOW_WALL + LEDGE });
  }
  private buildSideWalls(row: readonly RoomPlan[]): void {
    for (const { x, y, height, rise } of row.slice(1)) {
      const at = x - SIDE_WALL;
      const openings = this.plan.doors.filter((door) => !door.bBack && Math.abs(door.x - at) < SIDE_WALL && door.y > y && door.y < y + height);
      for (const [from, to] of this.between(
        y,
        y + height + rise,
        openings.map((door) => door.y),
      )) {
        flat(this.ground, { x: at, y: from, width: SIDE_WALL, height: to - from }, STONE);
        flat(this.ground, { x: at + SIDE_WALL - 4, y: from, width: 4, height: to - from }, STONE_SHADE);
        this.solid({ x: at, y: from, width: SIDE_WALL, height: to - from });
      }
    }
  }

  // ——— doors

  private addDoor({ rooms, x, y, bBack }: DoorPlan): void {
    const node = this.addChild(new Node(`door${rooms.join('-')}`)).setPosition(x, y);
    const size = bBack ? { width: DOOR, height: LOW_WALL + LEDGE } : { width: SIDE_WALL, height: DOOR };
    flat(this.ground, { x: x - size.width / 2, y: y - size.height / 2, ...size }, WOOD);
    if (bBack) for (const side of [-1, 1]) this.ground.addChild(picture('game/home/post')).setPosition(x + side * (DOOR / 2 - 4), y + 3);
    const door = node.addComponent(ComHouseBrowsingDoor);
    door.roomNodes = rooms.map((id) => this.roomRoot.getChildByName(`room${id}`)!);
    this.doors.push(door);
  }
  private addThreshold<T extends ComHouseBrowsingOutDoor | ComHouseBrowsingChangeFloor>(name: string, { x, y }: Point, type: new () => T): T {
    const node = this.addChild(new Node(name)).setPosition(x, y);
    node.setContentSize(THRESHOLD.width, THRESHOLD.height);
    const threshold = node.addComponent(type);
    threshold.nodeLight = node.addChild(picture('game/home/ring'));
    return threshold;
  }
}
