import { rows } from '@/cfg';

/** Farm level at which the first three beds of each field are sold. Each further level adds three. */
const FIELDS = [1, 5, 9, 13];
/** In the first field the first six beds are sold from the start. */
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
