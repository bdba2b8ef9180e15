import { dyes } from '#content/goods/hair';
import { rows } from '@/cfg';

const COST = 80;
const FRAGMENTS = 6;

/** A colour that stands on the list of recipes, and becomes nobody. */
const unspeakable = {
  id: 9407,
  colorName: '说不清的颜色',
  colorIcon: 'icon/brown-heart',
  selectDesc: '托尼老师看了很久，说：别相信我。',
  recipe: [],
};

export default rows('hair_dye_db', 'common', [
  ...dyes.map(([id, , colorName, icon, selectDesc, recipe]) => ({
    id,
    colorName,
    colorIcon: `icon/${icon}`,
    selectDesc,
    cost: COST,
    recipe,
    needFragmenteNum: FRAGMENTS,
  })),
  { ...unspeakable, cost: COST, needFragmenteNum: FRAGMENTS },
]);
