import { cfg } from '@/cfg';
import type { TravelerDisRow } from './rows';

/** Places in their order, and km. */
export interface Route {
  ways: number[];
  dis: number;
}
export interface Railways {
  place2End: Record<number, Record<number, TravelerDisRow>>;
  place2PlaceIds: Record<number, number[]>;
}

/** Which places are joined; of two lines between the same places the first one counts. */
export function layRails(): Railways {
  const [place2End, place2PlaceIds]: [Railways['place2End'], Railways['place2PlaceIds']] = [{}, {}];
  for (const row of Object.values(cfg.get_traveler_dis_db_map())) {
    const [a, b] = row.places;
    for (const [from, to] of [
      [a, b],
      [b, a],
    ] as const) {
      (place2End[from] ??= {})[to] ??= row;
      (place2PlaceIds[from] ??= []).push(to);
    }
  }
  return { place2End, place2PlaceIds };
}

/** Every way to the target that comes to no place twice, going on from where `ways` ends. */
export function routesTo(rails: Railways, target: number, ways: readonly number[], dis: number): Route[] {
  const last = ways.at(-1)!;
  return (rails.place2PlaceIds[last] ?? [])
    .filter((next) => !ways.includes(next))
    .flatMap((next) => {
      const route = { ways: [...ways, next], dis: dis + rails.place2End[last]![next]!.dis };
      return next === target ? [route] : routesTo(rails, target, route.ways, route.dis);
    });
}
