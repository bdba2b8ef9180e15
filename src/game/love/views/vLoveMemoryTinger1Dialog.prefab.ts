import { encounters } from '../scenes/encounters';

const DOORS = 14;
/** Places before the doors, on the step or beside it. */
const places = Array.from({ length: DOORS }, (_, i) => ({ x: -1030 + i * 160, y: i % 2 ? -84 : -62 }));

export default encounters(
  { ground: 'game/flowers/street', width: 2400, place: '婷儿的早晨', icon: 'bouquet', task: '给居民们送花（0/14）' },
  'nodeTinger',
  places,
  [],
  [],
);
