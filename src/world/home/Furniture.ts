import { cfg } from '@/cfg';
import { overlaps, type Point, type Rect } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { picture } from '@/kit/build';
import { DEPTH } from './depth';
import { type FurnitureRow, type FurnitureType, furniture_interactive_type, furniture_type, type Squares } from './rows';

/** How far pictures of furniture reach beyond their squares, beside and below them. */
const [BESIDE, BELOW] = [12, 10];
/** Height of a piece's front legs above its lower edge. By the legs the game decides whether the piece is drawn before or behind others. */
const LEG_HEIGHT = 6;
/** Distance up to which a seat belongs to a table. */
const TABLE_RANGE = 24;
/** Distance from the front edge of a bed or seat to the place where the player uses it. */
const DOORSTEP = 8;
/** Distance in front of a stove from which the player can cook. */
const AT_STOVE = 30;

/** The picture of a piece that faces this side. */
export function pictureOf({ bBanRotate, prefabFront, prefabLeft, prefabRight }: FurnitureRow, type: FurnitureType): string {
  const turned = { [furniture_type.front]: prefabFront, [furniture_type.left]: prefabLeft, [furniture_type.right]: prefabRight }[type];
  return (!bBanRotate && turned) || prefabFront;
}
const gridOf = ({ bBanRotate, grid, gridTurned = grid }: FurnitureRow, type: FurnitureType): Squares =>
  bBanRotate || type === furniture_type.front ? grid : gridTurned;

const [FRONT, TURNED_BACK] = [furniture_type.front, furniture_type.right];
/** The next side when a piece is turned: to the room, left, right, and again. */
export const nextType = (type: FurnitureType): FurnitureType => (type === TURNED_BACK ? FRONT : ((type + 1) as FurnitureType));

/** A piece of furniture in a house. Its position is the lower left corner of the floor that it takes, and its size is that of this floor. */
export class Furniture extends Node {
  /** Id of the piece in the record; 0 before it has one. */
  idx = 0;
  roomId = 0;
  /** Whether a person sits on the piece, or lies in it. */
  bSit = false;
  /** The button over the piece, such as "坐下". */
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

  /** Colours the piece like the light in its room. */
  set tint(color: number) {
    for (const drawn of this.children) drawn.color = color;
  }
  get box(): Rect {
    return { x: this.x, y: this.y, width: this.width, height: this.height };
  }
  /** The part of the scene that the picture covers. It is higher than the floor on which the piece stands. */
  get seen(): Rect {
    return { ...this.box, height: Math.max(this.height, this.row.height) };
  }
  /** Whether a touch is on the picture, and not only on the floor below it: players tap what they see. */
  override hitTest(world: Point): boolean {
    const { x, y } = this.toLocal(world);
    return x >= 0 && x < this.width && y >= 0 && y < this.seen.height;
  }
  /** Whether a point is inside the piece. The edge doesn't count, because the piece can't be used from there. */
  holds(x: number, y: number): boolean {
    return x > this.x && x < this.x + this.width && y > this.y && y < this.y + this.height;
  }
  /** Whether the player can use the piece from here: standing on it, or also in front of a stove. */
  isUsedFrom(x: number, y: number): boolean {
    if (!this.row.bStove) return this.holds(x, y);
    return x > this.x && x < this.x + this.width && y > this.y - AT_STOVE && y < this.y + this.height;
  }
  /** Where the player goes to use the piece. For a bed that is its front, and not its middle. */
  get approach(): Point {
    return { x: this.x + this.width / 2, y: this.y + (this.row.bStove ? -AT_STOVE / 2 : DOORSTEP) };
  }
  isBeside({ box }: Furniture): boolean {
    const { x, y, width, height } = this;
    return overlaps({ x: x - TABLE_RANGE, y: y - TABLE_RANGE, width: width + 2 * TABLE_RANGE, height: height + 2 * TABLE_RANGE }, box);
  }
  /** Whether a person on this seat looks to the left. On a seat that faces the room they turn to the given thing. */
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

  /** Sets the drawing order: the piece is behind the person who uses it, and a carpet is under everything. */
  sortIn(): void {
    const foot = this.row.interactiveType ? this.height : LEG_HEIGHT;
    this.zIndex = this.row.bCarpet ? DEPTH.carpet(this.y) : DEPTH.of(this.y + foot);
  }
  /** Draws the blanket over a person in this bed. */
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
