/*
 * Collects the ingredients of all the dye recipes and gives each a row in hair_dye_material_db.
 */
import { dyes } from '#content/goods/hair';
import { rows } from '@/cfg';

/**
 * The Set drops repeats and keeps the order of first use: recipes [1, 2] and [2, 3] give 1, 2, 3.
 */
const materials = new Set(dyes.flatMap(([, , , , , recipe]) => recipe));

export default rows(
  'hair_dye_material_db',
  'common',
  [...materials].map((id) => ({ id, failGetFragmentNum: 1 })),
);
