import type { Point } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { pointOut, upArrow } from '@/kit/pointOut';
import { signpost } from '../nav/signpost';
import type { GameController } from './GameController';

/** Map units from the player at which the arrow lies, clear of the buttons; what is nearer he sees himself. */
const SIGHT = { x: 190, y: 130 } as const;
/** Seconds after which the way is looked up again. */
const LOOKS = 0.4;

/**
 * Beside the player an arrow leads along the streets to what he is after, until he sees it. `wayFrom` answers the way there from where he
 * is, and nothing as long as he is after nothing.
 * @piece street
 */
export function showWay(world: GameController, name: string, wayFrom: (place: Point) => readonly Point[] | undefined): void {
  const place = world.overlay.addChild(new Node(name));
  const arrow = place.addChild(new Node('arrow'));
  arrow.addChild(upArrow.build());
  let sinceLooked = LOOKS;
  let goal: Point | undefined;
  world.addStep('overlay', name, (dt) => {
    const { role } = world;
    sinceLooked += dt;
    if (sinceLooked >= LOOKS) {
      sinceLooked = 0;
      const way = role && wayFrom(role.position);
      goal = way?.length ? signpost(way) : undefined;
    }
    place.active = role !== null && goal !== undefined;
    if (!role || !goal) return;
    place.setPosition(role.x, role.y);
    pointOut(arrow, { x: goal.x - role.x, y: goal.y - role.y }, SIGHT.x, SIGHT.y);
  });
}
