/*
 * Turns pairs of a name and a picture into rows of parcels that all have the same size.
 */
import { rows } from '@/cfg';

/** Kinds of parcels, in the order in which they appear. */
const kinds = [
  ['西瓜', 'melon'],
  ['纸箱', 'carton'],
  ['棉被', 'quilt'],
  ['花瓶', 'vase'],
  ['一条鱼', 'fish'],
  ['台灯', 'lamp'],
  ['海鲜', 'cool'],
  ['平底锅', 'pan'],
  ['吉他', 'guitar'],
  ['一袋零食', 'bag'],
] as const;

/**
 * The id is the position plus one, and stages refer to it. A kind inserted in the middle would
 * change what they carry, so new ones belong at the end.
 */
export default rows(
  'diversion_goods_db',
  'common',
  kinds.map(([name, picture], i) => ({
    id: i + 1,
    name,
    distance: 58,
    width: 58,
    height: 50,
    icon: `game/sorting/${picture}`,
    damageIcon: `game/sorting/${picture}Broken`,
  })),
);
