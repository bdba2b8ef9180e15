import { dyes } from '#content/goods/hair';
import { rows } from '@/cfg';

const COST = 80;
const FRAGMENTS = 6;

export default rows(
  'hair_dye_db',
  'common',
  dyes.map(([id, , colorName, icon, selectDesc, recipe]) => ({
    id,
    colorName,
    colorIcon: `icon/${icon}`,
    selectDesc,
    cost: COST,
    recipe,
    needFragmenteNum: FRAGMENTS,
  })),
);
