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

/** Everybody who is at home round the table: whoever finds a chair sits on it, the others squeeze in, and one speaks after the other. */
export class HomeSupper {
  private readonly laid: Node[] = [];
  private readonly chairs: Furniture[] = [];
  private line = -1;
  private left: number = PAUSE;
  private bubble: Node | null = null;

  constructor(
    private readonly home: HomeDialog,
    private readonly meal: Meal,
    private readonly over: () => void,
  ) {
    const { houseBrowsingController: controller } = home;
    const role = controller!.roleNode;
    const table = home.table;
    const place: Rect = table?.box ?? { x: role.x - CLOTH.width / 2, y: role.y, ...CLOTH };
    const chairs = table ? home.chairsAt(table) : [];
    const squeezed: Point[] = [0.2, 0.85, 0.52, -0.1].map((part) => ({ x: place.x + part * place.width, y: place.y + place.height + 4 }));
    const middle = place.x + place.width / 2;
    for (const one of [controller!.houseBrowsingRoleController, ...home.atHome]) {
      const chair = chairs.shift();
      if (chair) this.chairs.push(chair);
      const at = squeezed[0]!;
      if (chair) one.dine(poseOn(chair, home.checkFurnitureInRight(chair), true));
      else one.dine(poseAt(squeezed.shift() ?? at, at.x > middle));
    }
    for (const chair of this.chairs) chair.bSit = true;
    this.serve(place, table);
    home.lookAt({ x: middle, y: place.y + 60 });
  }
  private serve(place: Rect, table: Furniture | undefined): void {
    const dish = picture(this.meal.icon, { width: DISH, height: DISH });
    const height = table ? table.row.height - 6 : place.height / 2;
    this.home.nodeRoot.addChild(dish, DEPTH.of(place.y) + 2).setPosition(place.x + place.width / 2, place.y + height);
    tween(dish).to(0.12, { scaleY: 1.15 }).to(0.2, { scaleY: 1 }, ease.backOut).start();
    this.laid.push(dish);
  }

  update(dt: number): void {
    this.left -= dt;
    if (this.left <= 0) this.next();
  }
  /** The next line, also for who has read this one. */
  next(): void {
    const { talk } = this.meal;
    this.bubble?.destroy();
    this.bubble = null;
    this.line++;
    const said = talk[this.line];
    if (!said) {
      this.left = PAUSE;
      if (this.line > talk.length) this.end();
      return;
    }
    const [who, says] = said;
    this.left = LINE + LETTER * [...says].length;
    const speaker = who === 'role' ? this.home.houseBrowsingController!.roleNode : this.home.atHome.find(({ npcName }) => npcName === who);
    if (!speaker) return;
    this.bubble = this.home.signs.addChild(this.home.getBubbleSource(says), 3).setPosition(speaker.x, speaker.y + HEAD);
    const { scale } = this.bubble;
    this.bubble.scale = 0;
    tween(this.bubble).to(0.2, { scale }, ease.backOut).start();
  }
  private end(): void {
    this.left = Number.POSITIVE_INFINITY;
    this.over();
  }
  /** Everybody gets up. */
  clear(): void {
    this.bubble?.destroy();
    for (const thing of this.laid) thing.destroy();
    for (const chair of this.chairs) chair.bSit = false;
    for (const one of [this.home.houseBrowsingController!.houseBrowsingRoleController, ...this.home.atHome]) one.riseFromTable();
  }
}
