/*
 * Lists the single houses, each tied by its type to a row of `house_type_db`, which holds the
 * prices. Houses of one type therefore cost the same and differ in name and prefab.
 */
import { rows } from '@/cfg';
import { house_type } from '@/zvframework/Const';

const { small, medium, villa } = house_type;
/**
 * The street only picks the picture: 'homeSmall' becomes 'scene/homeSmall'.
 */
const row = (id: number, type: number, name: string, prefab: string, street: string) => ({
  id,
  type,
  name,
  prefab,
  icon: 'icon/house',
  icon2: `scene/${street}`,
});

/**
 * Ids are written by hand and needn't be consecutive. Extra fields are added after the spread,
 * such as the villa's second prefab or the flag on the last row, which reuses the mint flat.
 */
export default rows('house_db', 'common', [
  row(1, small, '永兴小区 朝阳户', 'smallSun', 'homeSmall'),
  row(2, small, '永兴小区 薄荷户', 'smallMint', 'homeSmall'),
  row(3, small, '永兴小区 丁香户', 'smallLilac', 'homeSmall'),
  row(4, medium, '清水园 临河三居', 'mediumRiver', 'homeMedium'),
  row(5, medium, '清水园 桃园三居', 'mediumPeach', 'homeMedium'),
  { ...row(6, villa, '文友山庄 两层独栋', 'villa', 'homeVilla'), prefab2: 'villaUp' },
  { ...row(8, small, '七月的家', 'smallMint', 'homeSmall'), bNotAllowBuy: true },
]);
