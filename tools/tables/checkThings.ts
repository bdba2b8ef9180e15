import type { TableChecks, Things } from '#content/checks';
import { GROUPS } from '#content/goods/goods';
import type { ItemTemplateRow } from '@/game/bag/rows';
import { ItemConst as Item } from '@/zvframework/ItemConst';
import { tablesOf, values } from './checkTables';
import type { Source } from './readTables';

const COUNTED = "a count that only the testers' page raises";
/** Items that break the rule on purpose, and why. */
const EXCEPTIONS: Record<number, string> = {
  [Item.ITEM_ID_ENERGY]: 'nobody needs energy here; the host may ask for it',
  [Item.ITEM_ID_DIAMONDS]: 'nobody sells anything for diamonds; the host may ask for them',
  10000185: 'an old way to the calf: who still has one in his save gets it',
  [Item.ITEM_ID_RECORD_MOVE]: 'handed out by hosts where saves move between accounts',
  [Item.ITEM_ID_VIDEO_SHARE_COUNT]: 'handed out by hosts that record the screen',
  [Item.ITEM_ID_RANK_COUNT]: COUNTED,
  [Item.ITEM_ID_STAGE_COUNT]: COUNTED,
  [Item.ITEM_ID_CHARM_LIFE_COUNT]: COUNTED,
  [Item.ITEM_ID_APPOINTMENT_COUNT]: COUNTED,
};
/** Groups of items that the player only collects. They need no other use. */
const KEPT: readonly (number | undefined)[] = [GROUPS.keepsake.id, GROUPS.paper.id];

type Row = Record<string, unknown>;

/** Collects the items that conditions ask for, and those that options give or take, wherever they stand in a value. */
function namedIn(value: unknown, gives: Set<number>, wants: Set<number>): void {
  if (typeof value === 'string') {
    if (/ITEM|OWNED/.test(value)) for (const [, id] of value.matchAll(/\b(?:ITEM|OWNED)\((\d+)/g)) wants.add(Number(id));
  } else if (typeof value === 'object' && value !== null) {
    const { do: does, list } = value as { do?: string; list?: [itemId: number, amount: number][] };
    if (does === 'items') for (const [id, amount] of list!) (amount > 0 ? gives : wants).add(id);
    for (const part of Object.values(value)) namedIn(part, gives, wants);
  }
}

/** Returns the items that nobody can get, and those that are good for nothing. */
export function checkThings(sources: readonly Source[], checks: readonly TableChecks[]): string[] {
  const [gives, wants] = [new Set<number>(), new Set<number>()];
  const all = new Map<number, ItemTemplateRow>();
  const note = (found: Set<number>, row: Row, things: Things<never> | undefined) => {
    const ids = typeof things === 'function' ? things(row as never) : things?.flatMap((column) => values(row, column));
    for (const id of ids ?? []) found.add(id as number);
  };
  for (const { inCode } of checks) {
    for (const id of inCode?.gives ?? []) gives.add(id);
    for (const id of inCode?.wants ?? []) wants.add(id);
  }
  for (const slot of ['slot1', 'slot2'] as const) {
    const tables = tablesOf(sources, slot);
    for (const item of Object.values(tables.item_template_db ?? {}) as ItemTemplateRow[]) all.set(item.id, item);
    for (const [name, rows] of Object.entries(tables)) {
      const of = checks.flatMap((one) => (one as Record<string, { gives?: Things<never>; wants?: Things<never> }>)[name] ?? []);
      for (const row of Object.values(rows) as Row[]) {
        namedIn(row, gives, wants);
        for (const table of of) {
          note(gives, row, table.gives);
          note(wants, row, table.wants);
        }
      }
    }
  }
  return [...all.values()].flatMap(({ id, name, attributionType }) => {
    const [got, used] = [gives.has(id), wants.has(id) || KEPT.includes(attributionType)];
    if (id in EXCEPTIONS) return got && used ? [`${name} (${id}) needs no exception any more`] : [];
    return [
      ...(got ? [] : [`${name} (${id}) can't be got: let somebody give it, and say so by 'gives' in checks.ts, or take it out of the game`]),
      ...(used ? [] : [`${name} (${id}) is good for nothing: let somebody want it, and say so by 'wants' in checks.ts, or take it out of the game`]),
    ];
  });
}
