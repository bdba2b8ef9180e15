import { rows } from '@/cfg';

/** Farm level at which the first beds of a field are sold; three by three the next ones follow. */
const FIELDS = [1, 5, 9, 13];
/** The first field's first six come at once. */
const levelOf = (field: number, gridId: number): number => FIELDS[field]! + Math.max(0, Math.ceil(gridId / 3) - (field === 0 ? 2 : 1));

export default rows(
  'farm_grid_db',
  'common',
  FIELDS.flatMap((_, field) =>
    Array.from({ length: 12 }, (_, i) => ({
      id: 12 * field + i + 1,
      fieldId: field + 1,
      gridId: i + 1,
      buyNeedLevel: levelOf(field, i + 1),
      price: 60 * (i + 1),
    })),
  ),
);
