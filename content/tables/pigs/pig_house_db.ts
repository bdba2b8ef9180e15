/*
 * Lists six pig houses with room for eight each. The first is free and owned by default, and the
 * others cost more and more. From the third on, conditionDesc repeats the level in words, so
 * change both together.
 */
import { rows } from '@/cfg';

export default rows('pig_house_db', 'common', [
  { id: 1, name: '红瓦一号', price: 0, capacity: 8, bDefault: true, level: 1, conditionDesc: '' },
  { id: 2, name: '蓝瓦二号', price: 4000, capacity: 8, bDefault: false, level: 1, conditionDesc: '' },
  { id: 3, name: '绿瓦三号', price: 6000, capacity: 8, bDefault: false, level: 2, conditionDesc: '猪场2级' },
  { id: 4, name: '紫瓦四号', price: 9000, capacity: 8, bDefault: false, level: 3, conditionDesc: '猪场3级' },
  { id: 5, name: '橘瓦五号', price: 12_000, capacity: 8, bDefault: false, level: 4, conditionDesc: '猪场4级' },
  { id: 6, name: '靛瓦六号', price: 15_000, capacity: 8, bDefault: false, level: 5, conditionDesc: '猪场5级' },
]);
