import { cfg } from '@/cfg';
import { overlaps, type Point, type Rect } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { picture } from '@/kit/build';
import { DEPTH } from './depth';
import { type FurnitureRow, type FurnitureType, furniture_interactive_type, furniture_type, type Squares } from './rows';

/** Pictures of furniture show so much beside and below the squares on which it stands. */
const [BESIDE, BELOW] = [12, 10];
/** A thing is as near as its front legs. */
const LEGS = 6;
/** From the edge of a seat to the table from which one eats there. */
const REACH = 24;
/** From the front edge of a bed or seat to the place before it where one stands. */
const DOORSTEP = 8;
/** From a stove to the cook. */
const AT_STOVE = 30;

/** The picture of a piece that looks to that side. */
export function pictureOf({ bBanRotate, prefabFront, prefabLeft, prefabRight }: FurnitureRow, type: FurnitureType): string {
  const turned = { [furniture_type.front]: prefabFront, [furniture_type.left]: prefabLeft, [furniture_type.right]: prefabRight }[type];
  return (!bBanRotate && turned) || prefabFront;
}
const gridOf = ({ bBanRotate, grid, gridTurned = grid }: FurnitureRow, type: FurnitureType): Squares =>
  bBanRotate || type === furniture_type.front ? grid : gridTurned;

const [FRONT, TURNED_BACK] = [furniture_type.front, furniture_type.right];
/** Round it goes: into the room, left, right. */
export const nextType = (type: FurnitureType): FurnitureType => (type === TURNED_BACK ? FRONT : ((type + 1) as FurnitureType));

/** A piece of furniture in a house. Its corner lies at the lower left of what it takes of the floor, and that is its size. */
export class Furniture extends Node {
  /** The piece's place in the record; 0 before it has one. */
  idx = 0;
  roomId = 0;
  /** One of the family sits on it. */
  bSit = false;
  /** What one does with it, over it. */
  btn: Node | null = null;
  readonly row: FurnitureRow;
  private readonly cover: Node | null = null;

  constructor(
    readonly furnitureId: number,
    readonly furnitureType: FurnitureType,
  ) {
    super('furniture');
    const row = cfg.get_furniture_db(furnitureId);
    if (!row) throw new Error(`no furniture has the id ${furnitureId}`);
    this.row = row;
    const [columns, rows] = gridOf(row, furnitureType);
    const side = cfg.get_house_decoration_base_config_db(1)!.gridWidth;
    this.setAnchorPoint(0, 0);
    this.setContentSize(columns * side, rows * side);
    this.show(pictureOf(row, furnitureType));
    if (row.interactiveType === furniture_interactive_type.lie) {
      this.cover = this.show(`${pictureOf(row, furnitureType)}Cover`);
      this.cover.active = false;
    }
  }
  private show(path: string): Node {
    const drawn = this.addChild(picture(path));
    return drawn.setPosition(drawn.width / 2 - BESIDE, drawn.height / 2 - BELOW);
  }

  /** The light of its room. */
  set tint(color: number) {
    for (const drawn of this.children) drawn.color = color;
  }
  get box(): Rect {
    return { x: this.x, y: this.y, width: this.width, height: this.height };
  }
  /** What one sees of it, also above the floor on which it stands. */
  get seen(): Rect {
    return { ...this.box, height: Math.max(this.height, this.row.height) };
  }
  /** A finger means what it sees. */
  override hitTest(world: Point): boolean {
    const { x, y } = this.toLocal(world);
    return x >= 0 && x < this.width && y >= 0 && y < this.seen.height;
  }
  /** Strictly inside: nobody on the edge can use it. */
  holds(x: number, y: number): boolean {
    return x > this.x && x < this.x + this.width && y > this.y && y < this.y + this.height;
  }
  /** One stands on what one uses, and before a stove. */
  isUsedFrom(x: number, y: number): boolean {
    if (!this.row.bStove) return this.holds(x, y);
    return x > this.x && x < this.x + this.width && y > this.y - AT_STOVE && y < this.y + this.height;
  }
  /** Where one goes to use it: before a bed, and not in the middle of it. */
  get approach(): Point {
    return { x: this.x + this.width / 2, y: this.y + (this.row.bStove ? -AT_STOVE / 2 : DOORSTEP) };
  }
  isBeside({ box }: Furniture): boolean {
    const { x, y, width, height } = this;
    return overlaps({ x: x - REACH, y: y - REACH, width: width + 2 * REACH, height: height + 2 * REACH }, box);
  }
  /** Whether somebody on a chair that looks into the room turns to the left, to what he has before him. */
  looksLeft({ x, width }: Pick<Rect, 'x' | 'width'>): boolean {
    if (this.furnitureType !== furniture_type.front) return this.furnitureType === furniture_type.left;
    return this.x + this.width / 2 > x + width / 2;
  }
  get bSeat(): boolean {
    return this.row.interactiveType === furniture_interactive_type.sit;
  }
  get bBed(): boolean {
    return this.row.interactiveType === furniture_interactive_type.lie;
  }

  /** Draws a thing behind its user, and carpets under everything. */
  sortIn(): void {
    const foot = this.row.interactiveType ? this.height : LEGS;
    this.zIndex = this.row.bCarpet ? DEPTH.carpet(this.y) : DEPTH.of(this.y + foot);
  }
  /** Somebody lies in it: the blanket goes over him. */
  tuckIn(parent: Node, depth: number = DEPTH.above): void {
    const { cover } = this;
    if (!cover) return;
    const at = { x: this.x + cover.x, y: this.y + cover.y };
    parent.addChild(cover, depth + 1);
    cover.position = at;
    cover.active = true;
  }
  uncover(): void {
    const { cover } = this;
    if (!cover || cover.parent === this) return;
    cover.active = false;
    const at = { x: cover.x - this.x, y: cover.y - this.y };
    this.addChild(cover, 0);
    cover.position = at;
  }
}
