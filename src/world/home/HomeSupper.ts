import { ease } from '@/engine/easing';
import type { Point, Rect } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import type { Meal } from './comforts';
import { DEPTH } from './depth';
import type { Furniture } from './Furniture';
import type { HomeDialog } from './HomeDialog';
import { poseAt, poseOn } from './poses';

/** Seconds that a line stays, with what each letter needs; and before the first and after the last one. */
const [LINE, LETTER, PAUSE] = [1.5, 0.13, 0.8] as const;
/** Over the feet of who sits. */
const HEAD = 100;
const DISH = 34;
/** Without a table one eats round this much of the floor. */
const CLOTH = { width: 110, height: 40 } as const;
/** Where somebody without a chair squeezes in, by the width of the table. */
const GAPS = [0.2, 0.85, 0.52, -0.1] as const;

/** Everybody who is at home round the table: whoever finds a chair sits on it, the others squeeze in, and one speaks after the other. */
export class HomeSupper {
  /** Between the two moments of darkness in which they sit down and get up. */
  private bEating = false;
  private dish: Node | null = null;
  private taken: Furniture[] = [];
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
    nodeSplash.active = true;
    nodeSplash.opacity = 0;
    tween(nodeSplash).to(0.3, { opacity: 255 }).call(change).delay(0.4).to(0.3, { opacity: 0 }).set({ active: false }).start();
  }
  private get guests() {
    return [this.home.houseBrowsingController!.houseBrowsingRoleController, ...this.home.atHome];
  }

  private sitDown(): void {
    const { home } = this;
    const size = ({ width, height }: Furniture) => width * height;
    const [table] = home.allFurnitures.filter(({ row }) => row.bTable).sort((a, b) => size(b) - size(a));
    const role = home.houseBrowsingController!.roleNode;
    const place: Rect = table?.box ?? { x: role.x - CLOTH.width / 2, y: role.y, ...CLOTH };
    const middle = place.x + place.width / 2;
    const chairs = table ? this.chairsAt(table) : [];
    for (const [i, one] of this.guests.entries()) {
      const chair = chairs[i];
      if (chair) one.dine(poseOn(chair, home.checkFurnitureInRight(chair), true));
      else {
        const x = place.x + GAPS[(i - chairs.length) % GAPS.length]! * place.width;
        one.dine(poseAt({ x, y: place.y + place.height + 4 }, x > middle));
      }
    }
    this.taken = chairs.slice(0, this.guests.length);
    for (const chair of this.taken) chair.bSit = true;
    this.serve({ x: middle, y: place.y }, table ? table.row.height - 6 : place.height / 2);
    home.lookAt({ x: middle, y: place.y + 60 });
    this.bEating = true;
  }
  /** Beside it: whoever sat in front would hide the bowls. */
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
  /** The next line, also for who has read this one. After the last one they get up. */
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
  private speak(who: string, says: string): void {
    this.left = LINE + LETTER * [...says].length;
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
    for (const one of this.guests) one.riseFromTable();
    this.over();
  }
}
