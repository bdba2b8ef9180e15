import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import type { Label } from '@/engine/label';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { cover, fill, picture, show, words } from '@/kit/build';
import { color } from '@/kit/style';

interface Entry {
  node: Node;
  spr: Sprite;
  labelCount: Label;
}

/** Below this the ring is red. */
const LATE = 0.5;
/** Opacity over the waiter: he is seen, and the wishes can still be read. */
const FAINT = 120;
/** How far he reaches to each side and upward, with his hands full. */
const WAITER = { aside: 40, height: 150 };
const FULL_CIRCLE = { kind: 'radial', start: 0.25, range: -1 } as const;

/** Over a table: how long they still wait, and what for. */
export class WishBubble {
  private readonly nodeDemandShowRoot = new Node();
  private readonly rings: { timeRed: Sprite; timeGreen: Sprite };
  private readonly entries: Entry[] = [];
  private shown = '';
  private kinds: readonly number[] = [];

  constructor(readonly nodeDemandRoot: Node) {
    cover(nodeDemandRoot, 'speech');
    const clock = picture('game/restaurant/ringBack');
    const ring = (name: string): Sprite => {
      const sprite = clock.addChild(picture(`game/restaurant/${name}`)).getComponent(Sprite)!;
      sprite.type = 'filled';
      sprite.fill = FULL_CIRCLE;
      return sprite;
    };
    this.rings = { timeRed: ring('ringRed'), timeGreen: ring('ringGreen') };
    nodeDemandRoot.addChild(clock);
    fill(this.nodeDemandShowRoot, 'row', [], { gap: 2 });
    nodeDemandRoot.addChild(this.nodeDemandShowRoot);
    fill(nodeDemandRoot, 'row', [], { gap: 4, padding: { left: 8, right: 10, top: 4, bottom: 8 } });
    nodeDemandRoot.active = false;
  }

  /** Somebody behind it, and what he carries, can be seen. */
  letThrough({ x, y }: Point): void {
    const { nodeDemandRoot } = this;
    const up = nodeDemandRoot.y - y;
    const bBehind = Math.abs(nodeDemandRoot.x - x) < nodeDemandRoot.width / 2 + WAITER.aside && up > 0 && up < WAITER.height;
    nodeDemandRoot.opacity = bBehind ? FAINT : 255;
  }
  hide(): void {
    this.nodeDemandRoot.active = false;
  }
  /** `left`: the part of the time that is left. */
  show(left: number, dishIds: readonly number[]): void {
    this.nodeDemandRoot.active = true;
    const { timeRed, timeGreen } = this.rings;
    const late = left < LATE;
    timeRed.node.active = late;
    timeGreen.node.active = !late;
    (late ? timeRed : timeGreen).fillRange = -Math.max(0, Math.min(1, left));
    // The list is written anew only when somebody got something.
    const key = dishIds.join();
    if (key === this.shown) return;
    this.shown = key;
    this.kinds = [...new Set(dishIds)];
    for (const [i, id] of this.kinds.entries()) {
      const { node, spr, labelCount } = (this.entries[i] ??= this.newEntry());
      node.active = true;
      show(spr, cfg.get_plate_dish_db(id)!.icon);
      labelCount.string = `x${dishIds.filter((one) => one === id).length}`;
    }
    for (const { node } of this.entries.slice(this.kinds.length)) node.active = false;
  }
  /** One sees from everywhere whom the dishes on one's hands are for: their numbers are green, as of all that one has. */
  markCarried(carried: readonly number[]): void {
    for (const [i, id] of this.kinds.entries()) this.entries[i]!.labelCount.node.color = carried.includes(id) ? color.leafDark : color.ink2;
  }
  private newEntry(): Entry {
    const node = new Node();
    const dish = new Node().setContentSize(44, 34);
    const food = dish.addChild(picture('', { width: 44, height: 34 }));
    const { node: count, label: labelCount } = words('', 'note', { size: 15 });
    node.addChild(dish);
    node.addChild(count);
    fill(node, 'row', [], { gap: 0 });
    this.nodeDemandShowRoot.addChild(node);
    return { node, spr: food.getComponent(Sprite)!, labelCount };
  }
}
