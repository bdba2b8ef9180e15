import type { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { mainButton } from '@/kit/words';
import type { ProductionLine } from '@/world/carrying/ProductionLine';
import { ScleableButton } from '@/zvframework/component/ScleableButton';
import { bright } from './bright';

/** Seconds after which it thinks better of it by itself. */
const SULKS = 15;
/** Where the button hangs, on the belt and before all who walk by. */
const OVER = { x: 20, y: 58, z: 3000 } as const;

/** A press that trembles and makes nothing until somebody kicks it. */
export class StuckPress {
  private readonly button: Node;
  private left = SULKS;

  constructor(
    private readonly line: ProductionLine,
    ground: Node,
    private readonly onKick: () => void,
  ) {
    line.bStuck = true;
    const [press] = line.node.children;
    tween(press!).to(0.05, { x: 3 }).to(0.05, { x: -3 }).repeat().start();
    this.button = ground.addChild(bright(mainButton('', '踹一脚', { height: 46 }).build()), OVER.z);
    this.button.setPosition(line.node.x + OVER.x, line.node.y + OVER.y);
    this.button.getComponent(ScleableButton)!.registerOnTouchCallback((touch) => {
      if (touch.isClick()) this.kick();
    });
  }
  get bOver(): boolean {
    return !this.line.bStuck;
  }
  update(dt: number): void {
    this.left -= dt;
    if (this.left <= 0 && !this.bOver) this.end();
  }
  /** It spits out what it has held back. */
  kick(): void {
    if (this.bOver) return;
    this.end();
    this.line.spit();
    this.onKick();
  }
  private end(): void {
    const [press] = this.line.node.children;
    stopTweens(press!);
    press!.x = 0;
    this.line.bStuck = false;
    this.button.destroy();
  }
}
