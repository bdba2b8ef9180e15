import { ease } from '@/engine/easing';
import type { Point, Rect } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { clamp } from '@/zvframework/tools/data';
import type { Meal } from './comforts';
import { DEPTH } from './depth';
import { Furniture } from './Furniture';
import { findPlace } from './freeFloor';
import type { HomeDialog } from './HomeDialog';
import { poseOn, poseOnGround } from './poses';
import { furniture_type } from './rows';

/** Seconds for which a line is shown. */
const LINE_TIME = 1.5;
/** Seconds that each character of a line adds. */
const TIME_PER_CHARACTER = 0.13;
/** Seconds before the first line and after the last one. */
const PAUSE = 0.8;
/** Height of a sitting person's head above their feet. */
const HEAD = 100;
const DISH = 34;
/** Id of 小板凳, a small stool, in `furniture_db`. */
const STOOL = 104004027;
/** `SEAT_WIDTH`: width that a person needs in a row. `CLOTH`: depth of the floor that the pot needs in front of them. */
const SEAT_WIDTH = 74;
const CLOTH = 40;
/** Distance from a wall to a person who sits with their back to it. */
const BACK = 18;
/** Distance from a wall to people who sit on the floor there. Nearer to the wall they would seem to hang on it. */
const OFF_WALL = 60;

/**
 * Supper for everybody who is at home. They sit at the table, on chairs or stools, or on the floor if there is no table. Then they speak one after
 * the other.
 */
export class HomeSupper {
  /** Whether everybody sits at the table. The screen is dark while they sit down and get up. */
  private bEating = false;
  private dish: Node | null = null;
  private taken: Furniture[] = [];
  /** Furniture that was moved for the meal, so that everybody has room behind the table, and where it was. */
  private readonly pulled: { piece: Furniture; back: Point }[] = [];
  /** Stools that are brought for people without a chair. */
  private readonly stools: Furniture[] = [];
  private line = -1;
  private left: number = PAUSE;
  private bubble: Node | null = null;

  constructor(
    private readonly home: HomeDialog,
    private readonly meal: Meal,
    private readonly over: () => void,
  ) {
    this.blink('开饭了', () => this.sitDown());
  }
  private blink(says: string, change: () => void): void {
    const { nodeSplash, labelSplashTip } = this.home;
    labelSplashTip.string = says;
    // The screen may still be dark from the beginning when a quick reader ends the meal.
    stopTweens(nodeSplash);
    nodeSplash.opacity = nodeSplash.active ? nodeSplash.opacity : 0;
    nodeSplash.active = true;
    tween(nodeSplash).to(0.3, { opacity: 255 }).call(change).delay(0.4).to(0.3, { opacity: 0 }).set({ active: false }).start();
  }
  private get guests() {
    return [this.home.houseBrowsingController!.houseBrowsingRoleController, ...this.home.atHome];
  }

  private sitDown(): void {
    const { home, guests } = this;
    const size = ({ width, height }: Furniture) => width * height;
    const [table] = home.allFurnitures.filter(({ row }) => row.bTable).sort((a, b) => size(b) - size(a));
    const role = home.houseBrowsingController!.roleNode;
    const chairs = table ? this.chairsAt(table).slice(0, guests.length) : [];
    const seatless = guests.length - chairs.length;
    if (table && seatless > 0) this.pullForward(table, chairs);
    const place: Rect = table?.box ?? this.freeFloor(role.position);
    // People without a chair sit behind the table, and the chairs there are moved aside for them.
    const behind = table && seatless > 0 ? chairs.filter(({ y }) => y >= table.y + table.height).sort((a, b) => a.x - b.x) : [];
    const stools = Array.from({ length: seatless }, () => undefined);
    const left = Math.floor(seatless / 2);
    const row = [...stools.slice(0, left), ...behind, ...stools.slice(left)];
    const places = this.rowAt(
      place.x + place.width / 2,
      place,
      row.map((chair) => Math.max(SEAT_WIDTH, chair?.width ?? 0)),
    );
    // Without chairs all sit in one row, and the pot stands in the middle of it.
    const middle = chairs.length > 0 ? place.x + place.width / 2 : (places[0]! + places.at(-1)!) / 2;
    if (table) this.pull(table, { x: middle - table.width / 2, y: table.y });
    for (const [i, chair] of row.entries()) if (chair) this.pull(chair, { x: places[i]! - chair.width / 2, y: chair.y });
    const free = places.filter((_, i) => !row[i]);
    for (const [i, one] of guests.entries()) {
      const chair = chairs[i];
      if (chair) one.dine(poseOn(chair, home.checkFurnitureInRight(chair), true));
      else {
        const at = { x: free[i - chairs.length]!, y: place.y + place.height + 4 };
        one.dine(table ? poseOn(this.bringStool(at), at.x > middle, true) : poseOnGround(at, at.x > middle));
      }
    }
    this.taken = chairs;
    for (const chair of this.taken) chair.bSit = true;
    this.serve({ x: middle, y: place.y }, table ? table.row.height - 6 : DISH / 2);
    home.lookAt({ x: middle, y: place.y + 60 });
    this.bEating = true;
  }
  private roomOf({ x, y }: Rect): Rect | undefined {
    return this.home.roomInfo[this.home.isInRoom({ x: x + 1, y: y + 1 })];
  }
  /** Moves a table away from the wall, with its chairs, if there is no room behind it. */
  private pullForward(table: Furniture, chairs: readonly Furniture[]): void {
    const room = this.roomOf(table.box);
    const by = room ? Math.min(table.y - room.y, table.y + table.height + BACK - (room.y + room.height)) : 0;
    if (by <= 0) return;
    for (const piece of [table, ...chairs]) this.pull(piece, { x: piece.x, y: piece.y - by });
  }
  private pull(piece: Furniture, to: Point): void {
    this.pulled.push({ piece, back: piece.position });
    piece.position = to;
    piece.sortIn();
  }
  private bringStool({ x, y }: Point): Furniture {
    const stool = new Furniture(STOOL, furniture_type.front);
    this.stools.push(stool);
    this.home.nodeRoot.addChild(stool).setPosition(x - stool.width / 2, y);
    stool.sortIn();
    return stool;
  }
  /** Returns where each person of a row sits. `widths`: width that each person needs. The row is moved and squeezed so that nobody sits in a wall. */
  private rowAt(middle: number, place: Rect, widths: readonly number[]): number[] {
    const room = this.roomOf(place);
    const [before, after] = [widths[0]! / 2, widths.at(-1)! / 2];
    let end = 0;
    const steps = widths.map((width) => (end += width) - width / 2 - before);
    const all = steps.at(-1) ?? 0;
    const closer = room && all > 0 ? Math.min(1, (room.width - before - after) / all) : 1;
    const first = middle - (closer * all) / 2;
    const left = room ? clamp(first, room.x + before, Math.max(room.x + before, room.x + room.width - closer * all - after)) : first;
    return steps.map((step) => left + closer * step);
  }
  /** Finds the nearest floor with room for all, for a meal without a table. It may be in the next room. */
  private freeFloor(near: Point): Rect {
    const size = { width: SEAT_WIDTH * this.guests.length, height: CLOTH };
    const things = this.home.allFurnitures.filter(({ row }) => !row.bCarpet).map(({ box }) => box);
    const rooms = Object.values(this.home.roomInfo).filter(({ bWall }) => !bWall);
    const before = rooms.map((room) => ({ ...room, height: Math.max(size.height, room.height - OFF_WALL) }));
    return findPlace(before, size, things, near) ?? { x: near.x - size.width / 2, y: near.y, ...size };
  }
  /** The chairs beside and behind a table: people in front of it would hide the bowls. */
  private chairsAt(table: Furniture): Furniture[] {
    return this.home.allFurnitures.filter((piece) => piece.bSeat && piece.y + piece.height > table.y && this.home.tableAt(piece) === table);
  }
  private serve({ x, y }: Point, height: number): void {
    this.dish = picture(this.meal.icon, { width: DISH, height: DISH });
    this.home.nodeRoot.addChild(this.dish, DEPTH.of(y) + 2).setPosition(x, y + height);
    tween(this.dish).to(0.12, { scaleY: 1.15 }).to(0.2, { scaleY: 1 }, ease.backOut).start();
  }

  update(dt: number): void {
    this.left -= dt;
    if (this.left <= 0) this.next();
  }
  /** Shows the next line, also when the player taps. After the last one everybody gets up. */
  next(): void {
    if (!this.bEating) return;
    const { talk } = this.meal;
    this.bubble?.destroy();
    this.bubble = null;
    this.line++;
    const said = talk[this.line];
    if (said) this.speak(...said);
    else if (this.line === talk.length) this.left = PAUSE;
    else {
      this.bEating = false;
      this.blink('', () => this.getUp());
    }
  }
  /** Lets everybody get up, even if there was more to say. */
  skip(): void {
    this.line = this.meal.talk.length;
    this.next();
  }
  private speak(who: string, says: string): void {
    this.left = LINE_TIME + TIME_PER_CHARACTER * [...says].length;
    const speaker = who === 'role' ? this.home.houseBrowsingController!.roleNode : this.home.atHome.find(({ npcName }) => npcName === who);
    if (!speaker) return;
    this.bubble = this.home.signs.addChild(this.home.getBubbleSource(says), 3).setPosition(speaker.x, speaker.y + HEAD);
    const { scale } = this.bubble;
    this.bubble.scale = 0;
    tween(this.bubble).to(0.2, { scale }, ease.backOut).start();
  }
  private getUp(): void {
    this.dish?.destroy();
    for (const chair of this.taken) chair.bSit = false;
    for (const stool of this.stools) stool.destroy();
    for (const { piece, back } of this.pulled.reverse()) {
      piece.position = back;
      piece.sortIn();
    }
    for (const one of this.guests) one.riseFromTable();
    this.over();
  }
}
