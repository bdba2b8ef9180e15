/*
 * Throws dumplings to the right in one or more lanes and keeps others in a circle round the
 * player, where one collider stands for the whole circle. createBulletRing() fills the circle and
 * turns the collider on, useOne() takes one out, and checkBulletRing() has to run afterwards,
 * since only it turns the collider off again.
 */
import { engine } from '@/engine/engine';
import { Node } from '@/engine/node';
import { CircleCollider } from '@/engine/physics/collider';
import { picture } from '@/kit/build';
import { game } from '@/zvframework/game';
import { createBullet } from './bullet';
import { PART } from './states';
import type { vFlappyBirdRole } from './vFlappyBirdRole';

const SPEED = 520;
const LANES = 54;
const RING = 48;
const STEAMER = 710_014_007;

/** What he throws ahead, and what flies round him and takes a hit in his place. This node is the ring. */
export class Dumplings extends Node {
  private readonly ring = this.addComponent(CircleCollider);
  private lanes = 1;

  constructor(private readonly role: vFlappyBirdRole) {
    super(PART.ring);
    this.ring.radius = RING;
    this.ring.enabled = false;
  }

  step(dt: number): void {
    const { nodeBullet, parent } = this.role;
    for (const bullet of [...nodeBullet.children]) {
      bullet.x += SPEED * dt;
      if (bullet.x > engine.width / 2 - parent!.x) bullet.destroy();
    }
  }
  refreshBulletRoute(lanes: number): void {
    this.lanes = lanes;
  }
  createBullet(): void {
    const { nodeBullet, x, y } = this.role;
    // Centres the lanes on the player's height: one lane gives 0, two give -27 and 27, three give
    // -54, 0 and 54.
    for (let lane = 0; lane < this.lanes; lane++) nodeBullet.addChild(createBullet()).setPosition(x + 40, y + (lane - (this.lanes - 1) / 2) * LANES);
    game.mgrSound.play(STEAMER);
  }

  /** Somebody in it would take a hit for him. */
  get bGuards(): boolean {
    return this.ring.enabled;
  }
  createBulletRing(size: number): void {
    // Only fills up: a ring of 3 that is asked for 5 gets 2 more, and one that already has 5 keeps
    // them.
    while (this.children.length < size) this.addChild(picture('icon/baozi', { width: 26, height: 26 }));
    this.space();
    this.ring.enabled = true;
  }
  private space(): void {
    for (const [i, bullet] of this.children.entries()) {
      const turn = (2 * Math.PI * i) / this.children.length;
      bullet.setPosition(RING * Math.cos(turn), RING * Math.sin(turn));
    }
  }
  useOne(): void {
    this.children.at(-1)?.destroy();
    this.space();
  }
  /** Whether nobody is left in it. */
  checkBulletRing(): boolean {
    if (this.children.length > 0) return false;
    this.ring.enabled = false;
    return true;
  }
}
