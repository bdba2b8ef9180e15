/*
 * Builds a thrown dumpling as three nested nodes and destroys the outermost when the innermost
 * meets half of a pair of pipes. The collision handler climbs exactly two parents, so it and the
 * nesting made in createBullet() must change together.
 */
import { Component } from '@/engine/component';
import { Node } from '@/engine/node';
import { CircleCollider, type Collider } from '@/engine/physics/collider';
import { picture } from '@/kit/build';
import { PART } from './states';

/** A dumpling that was thrown. It disappears when it hits a pipe. */
export class FlappyBirdBulletColliderCtl extends Component {
  onCollisionEnter(other: Collider): void {
    if (other.node.name === PART.top || other.node.name === PART.bottom) this.node.parent!.parent!.destroy();
  }
}

export function createBullet(): Node {
  const root = new Node('vFlappyBirdBullet');
  const bullet = picture('icon/baozi', { width: 32, height: 32 });
  bullet.name = PART.bullet;
  bullet.addComponent(CircleCollider).radius = 14;
  bullet.addComponent(FlappyBirdBulletColliderCtl);
  root.addChild(new Node()).addChild(bullet);
  return root;
}
