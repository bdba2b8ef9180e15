import { cfg, madeOf } from '@/cfg';
import type { OptionRow } from './rows';

/** An option that is paid work. */
export type Work = OptionRow & { work: NonNullable<OptionRow['work']> };
/** The fields on which the pay of an option depends. */
export type Paid = Pick<OptionRow, 'id' | 'work'>;
const isWork = (row: OptionRow | undefined): row is Work => row?.work !== undefined;

/** An option with fixed hours. */
export type Timed = OptionRow & ({ work: Work['work'] } | { hours: NonNullable<OptionRow['hours']> });
const isTimed = (row: OptionRow | undefined): row is Timed => row?.work !== undefined || row?.hours !== undefined;

/** Lists the fitting options by the name of their place or person on the map. Made anew for a life with other people or options. */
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
/** All options, by the name of their place or person on the map. */
export const offersByPlace = byPlace((row): row is OptionRow => row !== undefined);
/** All options with fixed hours, by the name of their place or person on the map. */
export const timedByPlace = byPlace(isTimed);
