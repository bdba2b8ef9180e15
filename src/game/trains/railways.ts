import { cfg } from '@/cfg';
import type { TravelerDisRow } from './rows';

/** The places of a way in their order, and its km. */
export interface Route {
  ways: number[];
  dis: number;
}
export interface Railways {
  place2End: Record<number, Record<number, TravelerDisRow>>;
  place2PlaceIds: Record<number, number[]>;
}

/** Returns which places are joined. Of two lines between the same places the first one counts. */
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
