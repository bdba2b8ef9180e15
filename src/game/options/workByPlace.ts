import { cfg, madeOf } from '@/cfg';
import type { OptionRow } from './rows';

/** An option that is paid work. */
export type Work = OptionRow & { work: NonNullable<OptionRow['work']> };
/** What the pay of an option goes by. */
export type Paid = Pick<OptionRow, 'id' | 'work'>;
const isWork = (row: OptionRow | undefined): row is Work => row?.work !== undefined;

/** An option with fixed hours. */
export type Timed = OptionRow & ({ work: Work['work'] } | { hours: NonNullable<OptionRow['hours']> });
const isTimed = (row: OptionRow | undefined): row is Timed => row?.work !== undefined || row?.hours !== undefined;

/** Made anew for a life in which either who offers them or they themselves are others. */
function byPlace<T extends OptionRow>(isMeant: (row: OptionRow | undefined) => row is T): () => ReadonlyMap<string, readonly T[]> {
  const ofOffers = madeOf('fix_NPC_option_condition_db', (offers) =>
    madeOf('fix_NPC_option_db', () => {
      const places = new Map<string, Set<T>>();
      for (const { npcId, option } of offers) {
        const tag = cfg.get_fix_NPC_feedback_db(npcId)?.npcTag;
        const rows = option.map((id) => cfg.get_fix_NPC_option_db(id)).filter(isMeant);
        if (tag && rows.length) places.set(tag, new Set([...(places.get(tag) ?? []), ...rows]));
      }
      return new Map([...places].map(([tag, rows]) => [tag, [...rows]]));
    }),
  );
  return () => ofOffers()();
}

/** Paid work by the name of its place or person on the map. */
export const workByPlace = byPlace(isWork);
/** Whatever is offered there, by the same names. */
export const offersByPlace = byPlace((row): row is OptionRow => row !== undefined);
/** All options with fixed hours, by the same names. */
export const timedByPlace = byPlace(isTimed);
