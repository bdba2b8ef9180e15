import type { Point } from '@/engine/geometry';
import { ComRocker } from '@/world/control/ComRocker';
import { steeringKey } from '@/world/role/steeringKey';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { CarMove } from './ComCarController';

/** By the axis that a key owns, and its direction there. */
const keys: Record<string, [axis: 'x' | 'y', sign: 1 | -1]> = { a: ['x', -1], d: ['x', 1], w: ['y', 1], s: ['y', -1] };

/** The stick of a car; a keyboard pushes it all the way. */
export class ComCarRocker extends ComRocker {
  override msgMove = 'MSG_CAR_MOVE';
  override msgEnd = 'MSG_CAR_END';
  override msgStop = 'MSG_STOP_CAR_ROCKER';
  private readonly pushed: Point = { x: 0, y: 0 };

  override start(): void {
    super.start();
    MsgHandler.registerListeners(this, {
      MSG_ON_KEY_DOWN: (key: string) => this.press(key, true),
      MSG_ON_KEY_UP: (key: string) => this.press(key, false),
    });
  }
  protected override tell(dir: Point, progress: number): void {
    MsgHandler.sendMsg(this.msgMove, { dir, progress } satisfies CarMove);
  }
  private press(key: string, down: boolean): void {
    const [axis, sign] = keys[steeringKey(key)] ?? [];
    if (!axis || !this.node.activeInHierarchy) return;
    this.pushed[axis] = down ? sign! : 0;
    const length = Math.hypot(this.pushed.x, this.pushed.y);
    if (length > 0) this.tell({ x: this.pushed.x / length, y: this.pushed.y / length }, 1);
    else MsgHandler.sendMsg(this.msgEnd);
  }
  override onDisable(): void {
    super.onDisable();
    this.pushed.x = 0;
    this.pushed.y = 0;
  }
}
