import type { Point } from '@/engine/geometry';
import { MIN_Z, Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { lengthOf, pDistance } from '@/zvframework/tools/geometry';
import { farOn, pointOn } from '../nav/alongWay';
import type { GameController } from './GameController';

/** Marks that are seen at once, and map units from one to the next. */
const [MARKS, APART] = [10, 62] as const;
/** Map units a second at which they run ahead. */
const PACE = 90;
/** So near the player there are none. */
const CLEAR = 90;
/** Seconds after which the way is looked up again. */
const LOOKS = 0.3;

/**
 * On the ground the way lies before the player to what he is after, round every corner. `wayFrom` answers the way there from where he is, and nothing
 * as long as he needs none.
 * @piece street
 */
export function showWay(world: GameController, name: string, wayFrom: (place: Point) => readonly Point[] | undefined): void {
  const place = world.node.addChild(new Node(name), MIN_Z + 1);
  let marks: Node[] = [];
  const lay = (): Node[] =>
    Array.from({ length: MARKS }, () => {
      const mark = place.addChild(new Node('mark'));
      mark.addComponent(Sprite).loadSpriteFrame('map/wayMark');
      return mark;
    });
  let sinceLooked = LOOKS;
  /** From the start of the way to the first mark. */
  let first = 0;
  let way: readonly Point[] = [];
  let length = 0;
  world.addStep('overlay', name, (dt) => {
    const { role } = world;
    sinceLooked += dt;
    if (sinceLooked >= LOOKS) {
      sinceLooked = 0;
      way = (role && wayFrom(role.position)) ?? [];
      length = lengthOf(way);
      // He and his goal have moved on: the marks stay on the road where they lie.
      const there = marks.find(({ active }) => active);
      if (there && length > 0) first = farOn(way, there) % APART;
    }
    place.active = role !== null && length > 0;
    if (!role || !place.active) return;
    if (marks.length === 0) marks = lay();
    first = (first + PACE * dt) % APART;
    for (const [i, mark] of marks.entries()) {
      const far = first + i * APART;
      mark.active = far <= length;
      if (!mark.active) continue;
      const { at, angle } = pointOn(way, far);
      mark.setPosition(at.x, at.y);
      mark.angle = angle;
      mark.active = pDistance(at, role) > CLEAR;
    }
  });
}
