import type { Point } from '@/engine/geometry';

/**
 * Moves a walker along a list of points for one frame. What is left of the step at a corner is used for the next part. Points that have been reached
 * are removed from the list.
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
