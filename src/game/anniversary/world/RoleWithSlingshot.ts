import type { Point } from '@/engine/geometry';
import { MAX_Z, Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { picture } from '@/kit/build';
import { theWorld } from '@/world/actors/theWorld';
import { GameController } from '@/world/control/GameController';
import { addRolePart, RolePart } from '@/world/role/roleParts';
import { roleWays } from '@/world/role/roleWays';
import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';
import { DialogBase } from '@/zvframework/view/DialogBase';

/** Seconds of a shot, in which the player can do nothing else. */
const SHOT = 0.4;
const BULLET = '2d/ui/game/shootBalloon/a6';
/** The hand with the slingshot, seen from the player's feet. */
const SLINGSHOT: Point = { x: 26, y: 46 };
/** View while aiming: the player stands at the lower edge, so that more of the sky is seen. */
const INTO_THE_SKY = { up: 236, zoom: 0.82 } as const;
/** Dots of the line of aim. */
const DOTS = 15;
/** Map units between two dots. */
const DOT_SPACING = 30;

/** The player's part that shoots at balloons. */
class RoleWithSlingshot extends RolePart {
  bInShooting = false;
  private readonly balloonBulletPool: Node[] = [];
  private aim: Node | null = null;

  override get bBusy(): boolean {
    return this.bInShooting;
  }
  override begin(): void {
    game.mgrAnniversary2024.exitShoot();
  }
  override update(): void {
    const { mgrAnniversary2024: feast, mgrPlayerState } = game;
    if (feast.isInShoot() && mgrPlayerState.bInEmergency && !DialogBase.hasDialogExists() && !trips.busy) feast.exitShoot();
    if (feast.isInShoot() && !feast.isInAnniversary()) {
      feast.exitShoot();
      game.mgrTip.showMsgTip('气球都飞走了，弹弓收起来吧');
    }
    this.showAim(feast.isInShoot());
  }
  /** Shows the line of aim, straight on from the hand. */
  private showAim(bShown: boolean): void {
    const world = GameController.ins;
    if (!bShown) {
      if (!this.aim) return;
      this.aim.destroy();
      this.aim = null;
      if (world?.wantedView === INTO_THE_SKY) world.lookAsUsual();
      return;
    }
    if (!this.aim) {
      this.aim = this.role.parent.addChild(new Node('aim'), MAX_Z);
      for (let i = 1; i <= DOTS; i++) {
        const dot = this.aim.addChild(picture('game/balloons/aim'));
        dot.setPosition(0, i * DOT_SPACING);
        dot.opacity = 240 - i * 11;
      }
      if (world) world.wantedView = INTO_THE_SKY;
    }
    const { x, y } = this.hand;
    this.aim.setPosition(x, y);
    // Nodes turn anticlockwise.
    this.aim.angle = this.role.getForward() * game.mgrAnniversary2024.getShootAngle();
  }
  private get hand(): Point {
    return { x: this.role.x - this.role.getForward() * SLINGSHOT.x, y: this.role.y + SLINGSHOT.y };
  }

  playShootBalloonAnim(): void {
    this.bInShooting = true;
    this.role.playAnim('dangong_atk', 0, false);
    theWorld.current?.after(SHOT, () => {
      this.bInShooting = false;
    });
  }
  /** Returns a marble at the slingshot, in front of everything else. Give it back with `putBallonToPool`. */
  getBallonBulletFromPool(): Node {
    const bullet = this.balloonBulletPool.shift() ?? new Node('bullet');
    bullet.needComponent(Sprite).loadSpriteFrame(BULLET);
    this.role.parent.addChild(bullet, MAX_Z);
    bullet.setPosition(this.hand.x, this.hand.y);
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
const isOn = (): boolean => game.mgrAnniversary2024.isInShoot();
roleWays.add({ name: 'slingshot', isOn, move: 'dangong_idle', idle: 'dangong_idle' });
trips.add({ name: 'slingshot', isOn, hud: 'bShooting', bWantsQuiet: true, end: () => game.mgrAnniversary2024.exitShoot() });

declare module '@/world/role/roleParts' {
  interface RoleParts {
    slingshot: RoleWithSlingshot;
  }
}
