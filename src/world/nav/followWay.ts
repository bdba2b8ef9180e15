import type { Point } from '@/engine/geometry';

/**
 * Moves a walker for one frame along a list of points, from the first one on. What is left over at a corner counts in the same frame. Points that
 * lie behind are taken off the list.
 */
export function followWay(walker: Point, way: Point[], speed: number, dt: number): void {
  let reach = speed * dt;
  for (let next = way[0]; next && reach > 0; next = way[0]) {
    const [dx, dy] = [next.x - walker.x, next.y - walker.y];
    const distance = Math.hypot(dx, dy);
    if (distance >= reach) {
      walker.x += (dx / distance) * reach;
      walker.y += (dy / distance) * reach;
      return;
    }
    walker.x = next.x;
    walker.y = next.y;
    reach -= distance;
    way.shift();
  }
}
