import type { Point } from '@/engine/geometry';
import { MAX_Z, Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { theWorld } from '@/world/actors/theWorld';
import { addRolePart, RolePart } from '@/world/role/roleParts';
import { roleWays } from '@/world/role/roleWays';
import { game } from '@/zvframework/game';

/** Seconds of a shot. */
const SHOT = 0.4;
const BULLET = '2d/ui/game/shootBalloon/a6';
/** The hand with the slingshot, over the feet. */
const SLINGSHOT: Point = { x: 26, y: 46 };

/** The role shoots at balloons. */
export class RoleWithSlingshot extends RolePart {
  bInShooting = false;
  private readonly balloonBulletPool: Node[] = [];

  override get bBusy(): boolean {
    return this.bInShooting;
  }

  playShootBalloonAnim(): void {
    this.bInShooting = true;
    this.role.playAnim('dangong_atk', 0, false);
    theWorld.current?.after(SHOT, () => {
      this.bInShooting = false;
    });
  }
  /** Lies at the slingshot, before everybody. Give it back with `putBallonToPool`. */
  getBallonBulletFromPool(): Node {
    const bullet = this.balloonBulletPool.shift() ?? new Node('bullet');
    bullet.needComponent(Sprite).loadSpriteFrame(BULLET);
    this.role.parent.addChild(bullet, MAX_Z);
    bullet.setPosition(this.role.x - this.role.getForward() * SLINGSHOT.x, this.role.y + SLINGSHOT.y);
    bullet.active = true;
    return bullet;
  }
  putBallonToPool(bullet: Node): void {
    bullet.active = false;
    bullet.removeFromParent();
    this.balloonBulletPool.push(bullet);
  }
}

addRolePart('slingshot', RoleWithSlingshot);
roleWays.add({ name: 'slingshot', isOn: () => game.mgrAnniversary2024.isInShoot(), move: 'dangong_idle', idle: 'dangong_idle' });

declare module '@/world/role/roleParts' {
  interface RoleParts {
    slingshot: RoleWithSlingshot;
  }
}
