import { rows } from '@/cfg';

/** Strokes that an axe lasts. */
const STROKES = 300;
const axe = (id: number, name: string, icon: string) => ({
  id,
  name,
  icon: `icon/${icon}`,
  price: 45,
  buyNeedLevel: 1,
  durability: STROKES,
  perDurability: 1,
});

/** These axes are found or lent, so no shop sells them. */
const bNotSell = true;

export default rows('farm_tool_db', 'common', [
  axe(9314, '伐木斧', 'axe'),
  { ...axe(9316, '备用斧', 'pale-axe'), bNotSell },
  { ...axe(10_040, '新手斧', 'green-axe'), bNotSell },
]);
