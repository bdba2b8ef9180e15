import type { Point } from '@/engine/geometry';
import type { MapFile } from '@/world/mapFile';
import { clamp } from '@/zvframework/tools/data';
import { pDistance } from '@/zvframework/tools/geometry';

/** Distance between the middle of a road and the middle of its pavements. */
const BESIDE = 78;
/** A walker who moves less than this along a road only crosses it. */
const CROSSES = 40;

type Crossings = MapFile['carCrossPoints'];
type Way = readonly Point[];
export type Road = readonly [Point, Point];
/**
 * A straight street. `along`: the axis along which it runs. `at`: its place on the other axis. `from`, `to`: its ends. `zebras`: places of its zebra
 * crossings, which are where other streets meet it.
 */
interface Street {
  along: 'x' | 'y';
  across: 'x' | 'y';
  at: number;
  from: number;
  to: number;
  zebras: readonly number[];
}

const known = new WeakMap<Crossings, { roads: readonly Road[]; streets: readonly Street[] }>();

/** All straight roads between two crossings, each once. */
export function roadsOf(crossings: Crossings): readonly Road[] {
  return lookUp(crossings).roads;
}
function lookUp(crossings: Crossings): { roads: readonly Road[]; streets: readonly Street[] } {
  let town = known.get(crossings);
  if (town) return town;
  const roads = Object.entries(crossings).flatMap(([from, { points, ...a }]) =>
    points.flatMap(({ name }) => (from < name && crossings[name] ? [[a, crossings[name]] as const] : [])),
  );
  town = { roads, streets: streetsOf(roads) };
  known.set(crossings, town);
  return town;
}
/** Joins roads that go on straight ahead to streets. All roads run along one of the axes. */
function streetsOf(roads: readonly Road[]): Street[] {
  const streets: Omit<Street, 'zebras'>[] = [];
  for (const [along, across] of [
    ['x', 'y'],
    ['y', 'x'],
  ] as const) {
    const parts = roads
      .filter(([a, b]) => a[across] === b[across])
      .map(([a, b]) => ({ at: a[across], from: Math.min(a[along], b[along]), to: Math.max(a[along], b[along]) }))
      .sort((a, b) => a.at - b.at || a.from - b.from);
    for (const part of parts) {
      const last = streets.at(-1);
      if (last?.along === along && last.at === part.at && last.to === part.from) last.to = part.to;
      else streets.push({ along, across, ...part });
    }
  }
  return streets.map((one) => {
    const { along, at, from, to } = one;
    const others = streets.filter((other) => other.along !== along && other.at >= from && other.at <= to && other.from <= at && other.to >= at);
    const ends = (end: number) => (others.some((other) => other.at === end) ? BESIDE : 0);
    // A street that ends at another one ends at its pavement.
    return { ...one, from: from + ends(from), to: to - ends(to), zebras: others.flatMap((other) => [other.at - BESIDE, other.at + BESIDE]) };
  });
}

/** Leads a way through the town along the pavements, and over the roads on zebra crossings. */
export function onPavement(way: Point[], crossings: Crossings): Point[] {
  return lookUp(crossings).streets.reduce(besideStreet, way);
}

/** Returns the part of a step that lies on the road, as two fractions of the step; undefined if none does. */
function shareOnRoad({ along, across, at, from, to }: Street, a: Point, b: Point): [enter: number, leave: number] | undefined {
  // Most steps in a town aren't near this street.
  if (Math.max(a[across], b[across]) <= at - BESIDE || Math.min(a[across], b[across]) >= at + BESIDE) return undefined;
  if (Math.max(a[along], b[along]) <= from || Math.min(a[along], b[along]) >= to) return undefined;
  let [enter, leave] = [0, 1];
  for (const [start, step, low, high] of [
    [a[across], b[across] - a[across], at - BESIDE, at + BESIDE],
    [a[along], b[along] - a[along], from, to],
  ] as const) {
    if (step === 0) continue;
    const ends = [(low - start) / step, (high - start) / step];
    enter = Math.max(enter, Math.min(...ends));
    leave = Math.min(leave, Math.max(...ends));
  }
  return leave > enter ? [enter, leave] : undefined;
}

function besideStreet(way: Point[], street: Street): Point[] {
  const found = way.slice(0, 1);
  const goTo = (...points: Way) => {
    for (const point of points) if (pDistance(point, found.at(-1)!) > 1) found.push(point);
  };
  /** Where the walker has stepped onto the road, and where they are on it now. */
  let on: { from: Point; to: Point } | undefined;
  const leave = () => {
    if (on) goTo(...alongStreet(street, on.from, on.to));
    on = undefined;
  };
  for (const [i, to] of way.slice(1).entries()) {
    const from = way[i]!;
    const share = shareOnRoad(street, from, to);
    if (!share || share[0] > 0) leave();
    if (!share) {
      goTo(to);
      continue;
    }
    const [stepsOn, stepsOff] = share.map((part) => ({ x: from.x + (to.x - from.x) * part, y: from.y + (to.y - from.y) * part })) as [Point, Point];
    on = { from: on?.from ?? stepsOn, to: stepsOff };
    if (share[1] === 1) continue;
    leave();
    goTo(to);
  }
  leave();
  return found;
}

/**
 * Returns the way from where the walker steps onto the road to where they leave it or stop: along one side, over a zebra crossing if necessary, and
 * along the other side.
 */
function alongStreet({ along, across, at, zebras }: Street, from: Point, to: Point): Point[] {
  const [low, high] = [Math.min(from[along], to[along]), Math.max(from[along], to[along])];
  if (high - low < CROSSES) return [from, to];
  const there = Math.sign(to[across] - at) || Math.sign(from[across] - at) || 1;
  const here = Math.sign(from[across] - at) || there;
  const place = (far: number, side: number): Point => ({ [along]: far, [across]: at + side * BESIDE }) as unknown as Point;
  const over = zebras
    .map((zebra) => ({ far: clamp(zebra, low, high), off: Math.abs(zebra - clamp(zebra, low, high)) }))
    .reduce((best, one) => (one.off < best.off ? one : best), { far: to[along], off: Number.POSITIVE_INFINITY }).far;
  const crossing = here === there ? [] : [place(over, here), place(over, there)];
  return [from, place(from[along], here), ...crossing, place(to[along], there), to];
}
