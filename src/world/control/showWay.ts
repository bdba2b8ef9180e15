import type { Point } from '@/engine/geometry';
import { MIN_Z, Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { lengthOf, pDistance } from '@/zvframework/tools/geometry';
import { farOn, pointOn } from '../nav/alongWay';
import type { GameController } from './GameController';

/** Most marks that are seen at once, and the map units between them. */
const [MARKS, APART] = [10, 62] as const;
/** Map units per second at which the marks move ahead. */
const MARK_SPEED = 90;
/** Distance around the player in which no marks are shown. */
const CLEAR = 90;
/** Seconds until the way is calculated anew. */
const LOOKS = 0.3;

/**
 * Shows marks on the ground that lead the player to a goal. `wayFrom` returns the way from the player's place, or undefined while they don't need it.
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
  /** Distance from the start of the way to the first mark. */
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
      // Player and goal have moved, but the marks stay where they lie on the road.
      const there = marks.find(({ active }) => active);
      if (there && length > 0) first = farOn(way, there) % APART;
    }
    place.active = role !== null && length > 0;
    if (!role || !place.active) return;
    if (marks.length === 0) marks = lay();
    first = (first + MARK_SPEED * dt) % APART;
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
