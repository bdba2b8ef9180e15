import type { Point } from '@/engine/geometry';
import { MESSAGE } from '@/zvframework/MESSAGE';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { Role } from './Role';

/** Seconds. `SHAKE`: the floor shakes. `DROP`: the player drops out of sight. `LAND`: they come down below. `SIT`: they sit before they stand up. */
const SHAKE = 0.9;
const DROP = 0.5;
const LAND = 0.45;
const SIT = 0.8;
const TREMBLE = 5;
const HIGH = 260;

/**
 * A floor that gives way: it shakes the first time, and opens at once from then on. On the map below, the player comes down from above. The owner of
 * the hole sets the role's flags; each of them is taken back when its part is over.
 */
export class Fall {
  private time = 0;
  private ground: Point | null = null;

  constructor(private readonly role: Role) {}

  /** Moves the player through the fall. Returns whether they are falling. */
  update(dt: number): boolean {
    const { role } = this;
    if (!role.bDithering && !role.bInFalling1 && !role.bInFalling2) return false;
    this.ground ??= { x: role.x, y: role.y };
    this.time += dt;
    if (role.bDithering) this.shake(this.ground);
    else if (role.bInFalling1) this.drop(this.ground);
    else this.land(this.ground);
    return true;
  }
  private next(): void {
    this.time = 0;
    this.ground = null;
  }

  private shake(ground: Point): void {
    this.role.setAnimation('hurt');
    this.role.x = ground.x + TREMBLE * Math.sin(this.time * 46);
    if (this.time < SHAKE) return;
    this.next();
    this.role.bDithering = false;
    this.role.bInFalling1 = true;
    const { x, y } = this.role.holeFallPos ?? ground;
    this.role.setPosition(x, y);
    MsgHandler.sendMsg(MESSAGE.MSG_SHOW_COLLAPSE_HOLE);
  }
  private drop(ground: Point): void {
    const part = Math.min(1, this.time / DROP);
    this.role.setAnimation('ganhai_beijia');
    this.role.scale = 1 - 0.75 * part ** 2;
    this.role.y = ground.y - 40 * part ** 2;
    this.role.opacity = 255 * (1 - part ** 3);
    if (part < 1) return;
    this.next();
    this.role.bInFalling1 = false;
    // The player stays invisible until they come down below.
    this.role.scale = 1;
    this.role.fOnFallen?.();
  }
  private land(ground: Point): void {
    const part = Math.min(1, this.time / LAND);
    this.role.opacity = 255;
    this.role.setAnimation(part < 1 ? 'ganhai_beijia' : 'baoan_faint_02');
    this.role.y = ground.y + HIGH * (1 - part ** 2);
    if (this.time < LAND + SIT) return;
    this.next();
    this.role.bInFalling2 = false;
  }
}
