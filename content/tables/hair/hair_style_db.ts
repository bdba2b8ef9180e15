/*
 * Lists the hair styles with their price and a picture of each.
 */
import { dyes, styles } from '#content/goods/hair';
import { rows } from '@/cfg';

/**
 * Each style is shown in the colour of the second dye, so the pictures change when the dyes are
 * reordered, and the list must hold at least two or this line throws.
 */
export default rows(
  'hair_style_db',
  'common',
  styles.map(([id, piece, name, price, desc]) => ({ id, name, desc, icon: `figures/hair/${piece}-${dyes[1]![1]}`, price })),
);
