import { rows } from '@/cfg';

const names = ['好再来宾馆', '出租屋', '幸福公寓', '永兴小区', '清水园', '文友山庄', '七月的家'];
const power = [15, 20, 25, 30, 38, 45, 0];

export default rows(
  'live_type_db',
  'common',
  names.map((name, i) => ({ id: i + 1, name, wayPoint: `liveType${i + 1}`, recoverPower: power[i]! })),
);
