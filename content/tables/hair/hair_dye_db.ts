import { dyes } from '#content/goods/hair';
import { rows } from '@/cfg';

const COST = 80;
const FRAGMENTS = 6;

/** A dye that stands on the list of recipes but can't be mixed. */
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
