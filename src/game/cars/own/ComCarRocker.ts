import type { Point } from '@/engine/geometry';
import { ComRocker } from '@/world/control/ComRocker';
import { steeringKey } from '@/world/role/steeringKey';
import { MsgHandler } from '@/zvframework/MsgHandler';

/** For each key: the axis on which it steers, and the direction. */
const keys: Record<string, [axis: 'x' | 'y', sign: 1 | -1]> = { a: ['x', -1], d: ['x', 1], w: ['y', 1], s: ['y', -1] };

/** The stick on the screen that steers a car. Keys push it all the way. */
export class ComCarRocker extends ComRocker {
  override msgStop = 'MSG_STOP_CAR_ROCKER' as const;
  private readonly pushed: Point = { x: 0, y: 0 };

  override start(): void {
    super.start();
    MsgHandler.registerListeners(this, {
      MSG_ON_KEY_DOWN: (key) => this.press(key, true),
      MSG_ON_KEY_UP: (key) => this.press(key, false),
    });
  }
  protected override tell(dir: Point, progress: number): void {
    MsgHandler.sendMsg('MSG_CAR_MOVE', { dir, progress });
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
