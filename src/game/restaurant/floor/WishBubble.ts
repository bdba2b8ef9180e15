import { cfg } from '@/cfg';
import type { Label } from '@/engine/label';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { cover, fill, picture, show, words } from '@/kit/build';
import { color } from '@/kit/style';
import { CustomTween } from '@/zvframework/CustomTween';

interface Entry {
  node: Node;
  spr: Sprite;
  labelCount: Label;
  carried: Node;
}

/** Share of the waiting time below which the ring is red. */
const LATE = 0.5;
/** Size of a dish with its number. */
const DISH = { width: 54, height: 46 };
const FULL_CIRCLE = { kind: 'radial', start: 0.25, range: -1 } as const;

/** The order of a table: the time that the guests still wait, and the dishes that they want. */
export class WishBubble {
  private readonly nodeDemandShowRoot = new Node();
  private readonly rings: { timeRed: Sprite; timeGreen: Sprite };
  /** Marks guests in a hurry, who pay more if they are served in time. */
  private readonly tip = picture('icon/coin', { width: 26, height: 26 });
  /** Shown while the guests nibble sunflower seeds, a tool that stops their waiting time. */
  private readonly seeds = picture('icon/sunflower', { width: 24, height: 24 });
  private readonly entries: Entry[] = [];
  private shown = '';
  /** The dishes that are still wanted, with their number. */
  private kinds: readonly (readonly [dishId: number, amount: number])[] = [];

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
    clock.addChild(this.seeds);
    nodeDemandRoot.addChild(clock);
    fill(this.nodeDemandShowRoot, 'row', [], { gap: 0 });
    nodeDemandRoot.addChild(this.nodeDemandShowRoot);
    nodeDemandRoot.addChild(this.tip);
    fill(nodeDemandRoot, 'row', [], { gap: 4, padding: { left: 6, right: 6, top: 2, bottom: 6 } });
    nodeDemandRoot.active = false;
  }

  /** Shows that a tap has reached the table. */
  nod(): void {
    CustomTween.scaleElastic(this.nodeDemandRoot);
  }
  hide(): void {
    this.nodeDemandRoot.active = false;
  }
  /** `left`: share of the waiting time that is left. `bTip`: the guests are in a hurry and pay more. `bNibble`: the time stands still. */
  show(left: number, dishIds: readonly number[], bTip = false, bNibble = false): void {
    this.nodeDemandRoot.active = true;
    this.tip.active = bTip;
    this.seeds.active = bNibble;
    const { timeRed, timeGreen } = this.rings;
    const late = left < LATE;
    timeRed.node.active = late;
    timeGreen.node.active = !late;
    (late ? timeRed : timeGreen).fillRange = -Math.max(0, Math.min(1, left));
    // The list is built anew only if it has changed.
    const key = dishIds.join();
    if (key === this.shown) return;
    this.shown = key;
    this.kinds = [...new Set(dishIds)].map((id) => [id, dishIds.filter((one) => one === id).length]);
    for (const [i, [id, amount]] of this.kinds.entries()) {
      const { node, spr, labelCount } = (this.entries[i] ??= this.newEntry());
      node.active = true;
      show(spr, cfg.get_plate_dish_db(id)!.icon);
      labelCount.string = `x${amount}`;
    }
    for (const { node } of this.entries.slice(this.kinds.length)) node.active = false;
  }
  /** Marks the dishes that the waiter carries for this table: a green number such as "1/2", with a tick if there are enough. */
  markCarried(carried: readonly number[]): void {
    for (const [i, [id, amount]] of this.kinds.entries()) {
      const { labelCount, carried: tick } = this.entries[i]!;
      const held = carried.filter((one) => one === id).length;
      tick.active = held >= amount;
      labelCount.string = held > 0 && held < amount ? `${held}/${amount}` : `x${amount}`;
      labelCount.node.color = held > 0 ? color.leafDark : color.ink;
    }
  }
  private newEntry(): Entry {
    const node = new Node().setContentSize(DISH.width, DISH.height);
    const food = node.addChild(picture('', { width: 54, height: 42 })).setPosition(-3, 2);
    const { node: count, label: labelCount } = words('', 'number', { size: 20, outline: { color: color.paper, width: 5 } });
    node.addChild(count, 1).setPosition(15, -12);
    const carried = node.addChild(picture('icon/check-mark-button', { width: 18, height: 18 }), 1).setPosition(17, 13);
    this.nodeDemandShowRoot.addChild(node);
    return { node, spr: food.getComponent(Sprite)!, labelCount, carried };
  }
}
