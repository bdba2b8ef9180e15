import { crossWater, water } from '#content/city/water';
import { rows } from '@/cfg';

/** Map height up to which the water rises. */
const NORTH = 2010;
/** The bridges over the river. The pier isn't one of them, because it stands in the sea. */
const BRIDGES = ['永兴大桥', '北桥', '石桥 (walkers only)'];
/** Map units at both sides of a bridge on which the river keeps its usual colour. */
const SHADOW = 10;

interface Stretch {
  x: number;
  y: number;
  width: number;
  bBridge: boolean;
}
/** The middle of the river, from its outline, which runs down one bank and up the other. */
const middle: Stretch[] = water.river!.slice(0, water.river!.length / 2).map(([x, y], i) => {
  const [acrossX, acrossY] = water.river!.at(-1 - i)!;
  return { x: (x + acrossX) / 2, y: (y + acrossY) / 2, width: Math.round(Math.hypot(x - acrossX, y - acrossY)), bBridge: false };
});
const course = middle.filter(({ y }) => y <= NORTH).reverse();

function edge(y: number, bBridge: boolean): Stretch {
  const next = course.findIndex((one) => one.y > y);
  const [a, b] = [course[next - 1]!, course[next]!];
  const part = (y - a.y) / (b.y - a.y);
  return { x: a.x + part * (b.x - a.x), y, width: a.width, bBridge };
}
for (const { y, height } of crossWater.filter(({ what }) => BRIDGES.includes(what))) {
  const [from, to] = [y - SHADOW, y + height + SHADOW];
  const edges = [edge(from, true), edge(to, false)];
  const first = course.findIndex((one) => one.y > from);
  course.splice(first, course.filter((one) => one.y > from && one.y < to).length, ...edges);
}

/** The middle line of the river from the sea to the north, with its width. The flood paints the river yellow along this line. */
export default rows(
  'yellow_river_db',
  'common',
  course.map((stretch, i) => ({ id: i + 1, ...stretch })),
);
