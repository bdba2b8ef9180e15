/*
 * Names the six types that items are sorted into.
 */
import { rows } from '@/cfg';

/**
 * The box icon is the same for all types; only the sign differs.
 */
const shelf = (id: number, name: string, icon: string) => ({ id, name, boxIcon: 'icon/package', signIcon: `icon/${icon}` });

export default rows('item_type_db', 'common', [
  shelf(1, '食药', 'steaming-bowl'),
  shelf(2, '礼物', 'wrapped-gift'),
  shelf(3, '工具', 'hammer'),
  shelf(4, '材料', 'wood'),
  shelf(5, '穿戴', 't-shirt'),
  shelf(6, '杂物', 'basket'),
]);
