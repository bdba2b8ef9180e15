import { Component } from '@/engine/component';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import type { Touch } from '@/engine/touch';
import { type MessageWith, MsgHandler } from '@/zvframework/MsgHandler';
import { pDistance } from '@/zvframework/tools/geometry';
import { registerTouchHandler } from '@/zvframework/touchHandler';

/** A message of the stick. It carries the direction, and may also carry how far the stick is pushed. */
export type Steers = MessageWith<Point & { dir: Point; progress: number }>;

/**
 * A joystick. It moves to a finger that touches `checkArena`, sends the direction while it is held (`msgMove`), and says when it is released
 * (`msgEnd`). Its node takes the touches.
 */
export class ComRocker extends Component {
  bar!: Node;
  bg!: Node;
  checkArena!: Node;
  msgMove: Steers = 'MSG_SNAKE_MOVE';
  msgEnd: MessageWith<undefined> = 'MSG_SNAKE_END';
  /** This message releases the stick with the same `index`. */
  msgStop: MessageWith<number> = 'MSG_STOP_ROCKER';
  index = 0;
  /**
   * Called with the point of a tap on the stick's half of the screen. Such a tap is meant for what lies behind it.
   * @piece stage
   */
  onTap: ((at: Point) => void) | null = null;
  private rest = { bar: { x: 0, y: 0 }, bg: { x: 0, y: 0 } };
  private held: Point | null = null;
  /** All messages send this same object, so listeners have to copy it. */
  private readonly direction: Point = { x: 0, y: 0 };

  /** Called when the parts of the stick are set. */
  override start(): void {
    this.rest = { bar: this.bar.position, bg: this.bg.position };
    registerTouchHandler(this.node, (touch) => this.onTouch(touch));
    MsgHandler.registerListeners(this, { [this.msgStop]: (index: number) => index === this.index && this.letGo() });
  }
  override onDisable(): void {
    this.letGo();
  }

  private onTouch(touch: Touch): void {
    const at = this.node.toLocal(touch.getLocation());
    if (touch.bBegin && this.checkArena.hitTest(touch.getLocation())) {
      this.held = at;
      this.bar.position = at;
      this.bg.position = at;
      MsgHandler.sendMsg('MSG_GUIDE_POINT', { id: 'operateRocker' });
    } else if (touch.bMove && this.held) this.pull(at, this.held);
    else if (touch.bEnded || touch.bCancled) {
      this.letGo();
      if (touch.isClick()) this.onTap?.(touch.getLocation());
    }
  }

  private pull(at: Point, start: Point): void {
    const length = pDistance(at, start);
    this.direction.x = length ? (at.x - start.x) / length : 0;
    this.direction.y = length ? (at.y - start.y) / length : 0;
    const most = (this.bg.width - this.bar.width) / 2;
    const reach = Math.min(length, most);
    this.bar.setPosition(start.x + this.direction.x * reach, start.y + this.direction.y * reach);
    this.tell(this.direction, reach / most);
  }
  /** Sends the direction. `progress`: how far the stick is pushed, 0–1. */
  protected tell(direction: Point, _progress: number): void {
    MsgHandler.sendMsg(this.msgMove as MessageWith<Point>, direction);
  }

  private letGo(): void {
    if (!this.held) return;
    this.held = null;
    this.bar.position = this.rest.bar;
    this.bg.position = this.rest.bg;
    MsgHandler.sendMsg(this.msgEnd);
  }
}
