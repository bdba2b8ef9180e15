import { cfg } from '@/cfg';
import { Graphics } from '@/engine/graphics';
import { Mask } from '@/engine/mask';
import { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { game } from '@/zvframework/game';
import { Spine } from '@/zvframework/Spine';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vProducerFlowOnlineLine.prefab';

/** Size of the curve, which is drawn as a landscape. */
const WIDTH = 270;
const HEIGHT = 57;
const LEAST = 6;
const ENLARGED = 1.42;
/** Depth of the ground below the curve, and its width at both sides. */
const [DEEP, BESIDE] = [120, 30] as const;
const [EARTH, GRASS] = [0xc8703a, 0x6fbf4f] as const;
const HERO = 0.34;

/** Draws the online income as a curve. The hero runs to its newest point, and slides when it falls. */
export class vProducerFlowOnlineLine extends view<typeof prefab, { fOnRefresh?(): void }>() {
  private arr: readonly number[] = [];
  private readonly _lineYArr: Node[] = [];
  private readonly _pointLastArr: Node[] = [];
  private _passTime = 0;
  private graph!: Graphics;
  private hero: Spine | null = null;

  override onResourceLoaded(): void {
    this.nodeChart.scale = ENLARGED;
    this.nodeView.clip = this.nodeView.localBounds;
    this.nodeGraphMask.setAnchorPoint(0, 0.5);
    this.nodeGraphMask.addComponent(Mask);
    this.graph = this.nodeGraphMask.addChild(new Node('graph')).setPosition(BESIDE, 0).addComponent(Graphics);
    this.nodePointCur.addChild(point(5, 0xff8a2b));
    const theme = cfg.get_producer_game_theme_db(game.mgrProducer.getInfo()?.themeId ?? 0);
    if (!theme) return;
    this.hero = new Spine(theme.hero);
    this.hero.scaleX = -HERO;
    this.hero.scaleY = HERO;
    this.hero.play('run');
    this.nodeChart.addChild(this.hero, 5);
  }

  private get step(): number {
    return WIDTH / (Math.max(this.arr.length, LEAST) - 1);
  }
  private placeOf(i: number): { x: number; y: number } {
    const [least, most] = [Math.min(...this.arr), Math.max(...this.arr)];
    // If all values are equal, the land is flat.
    const part = most > least ? (this.arr[i]! - least) / (most - least) : 0.5;
    return { x: i * this.step, y: part * HEIGHT - HEIGHT / 2 };
  }

  @requireResourceLoaded
  fillData(): void {
    this.arr = [...(game.mgrProducer.getInfo()?.onlineProfitChanges ?? [])];
    this.draw();
    const count = this.arr.length;
    const open = (steps: number) => BESIDE + Math.max(0, this.step * steps);
    const { nodeGraphMask, nodePointCur } = this;
    stopTweens(nodeGraphMask);
    nodeGraphMask.width = open(count - 2);
    nodePointCur.opacity = 0;
    tween(nodeGraphMask)
      .to(1, { width: open(count - 1) })
      .call(() => {
        nodePointCur.opacity = 255;
      })
      .start();
    this.runOn();
  }
  /** Draws the curve anew when there is another value. */
  follow(): void {
    if (this.isResourceLoaded() && game.mgrProducer.getInfo()?.onlineProfitChanges.length !== this.arr.length) this.fillData();
  }

  private draw(): void {
    const { graph, arr, step } = this;
    const left = -WIDTH / 2;
    const places = arr.map((_, i) => this.placeOf(i));
    for (let k = 1; k <= Math.max(arr.length, LEAST) - 2; k++) {
      this._lineYArr[k - 1] ??= this.nodeYParent.addChild(gridLine());
      this._lineYArr[k - 1]!.setPosition(left + k * step, 0);
    }
    for (const [i, { x, y }] of places.slice(0, -1).entries()) {
      this._pointLastArr[i] ??= this.nodePointParent.addChild(point(3.6, 0x2f74c0));
      this._pointLastArr[i]!.setPosition(left + x, y);
    }
    const last = places.at(-1);
    this.nodePointCur.active = last !== undefined;
    graph.clear();
    if (!last) return;
    this.nodePointCur.setPosition(left + last.x, last.y);
    // From here on, x is measured from the first point.
    graph.fillColor = EARTH;
    const ground = [{ x: -BESIDE, y: places[0]!.y }, ...places];
    graph.polygon([...ground, { x: last.x, y: -DEEP }, { x: -BESIDE, y: -DEEP }]).fill();
    Object.assign(graph, { strokeColor: GRASS, lineWidth: 9 });
    for (const [i, { x, y }] of ground.entries()) {
      if (i === 0) graph.moveTo(x, y - 4);
      else graph.lineTo(x, y - 4);
    }
    graph.stroke();
  }
  private runOn(): void {
    const { hero, arr } = this;
    if (!hero || arr.length === 0) return;
    const goal = this.placeOf(arr.length - 1);
    const from = this.placeOf(Math.max(0, arr.length - 2));
    const x = -WIDTH / 2;
    stopTweens(hero);
    hero.setPosition(x + from.x, from.y);
    hero.angle = (Math.atan2(goal.y - from.y, goal.x - from.x || 1) * 180) / Math.PI / 2;
    tween(hero)
      .to(1, { x: x + goal.x, y: goal.y })
      .set({ angle: 0 })
      .start();
  }

  tryUpdate(dt: number): void {
    if (!this.isResourceLoaded()) return;
    this._passTime += dt;
    if (this._passTime < 1) return;
    this._passTime = 0;
    game.mgrProducer.doOnlineProfitPerSecond();
    this.context.fOnRefresh?.();
  }
}

function point(radius: number, color: number): Node {
  const node = new Node('point');
  const pen = node.addComponent(Graphics);
  pen.circle(0, 0, radius + 1.6).fill();
  pen.fillColor = color;
  pen.circle(0, 0, radius).fill();
  return node;
}
function gridLine(): Node {
  const node = new Node('lineY');
  const pen = node.addComponent(Graphics);
  Object.assign(pen, { strokeAlpha: 0.4, lineWidth: 1.4 });
  pen
    .moveTo(0, -HEIGHT - 20)
    .lineTo(0, HEIGHT + 20)
    .stroke();
  return node;
}
