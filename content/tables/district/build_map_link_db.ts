import { rows } from '@/cfg';
import { MAP_BUILD_LINK as LINK } from '@/game/district/rows';

// A link is the effect of neighbours on a shop. Two shops of the same kind harm each other. A partner, a kind of shop that fits this one, helps most.
export default rows('build_map_link_db', 'common', [
  { id: LINK.id1000, name: '同行相争', icon: 'icon/crossed-swords', des: '旁边有同一种店', flow: 5, price: -12, dis: 1, mutex: [LINK.id1007] },
  { id: LINK.id1001, name: '顺路客', icon: 'icon/footprints', des: '有邻居就有人顺路，晚上更多', bDefaultOwn: true, param1: 3, param2: 8, dis: 0 },
  { id: LINK.id1003, name: '花香引路', icon: 'icon/tulip', des: '旁边有花草', flow: 8, dis: 1 },
  { id: LINK.id1004, name: '坐下再说', icon: 'icon/chair', des: '旁边有地方坐', sellSpeed: 10, dis: 1 },
  { id: LINK.id1005, name: '打卡胜地', icon: 'icon/camera', des: '这片地有四件以上好玩的', price: 10, count: 3, dis: 0 },
  { id: LINK.id1006, name: '灯下生意', icon: 'icon/light-bulb', des: '旁边有灯，二十点以后', param2: 15, dis: 1 },
  { id: LINK.id1007, name: '好邻居', icon: 'icon/handshake', des: '旁边有别的店', flow: 8, dis: 1 },
  { id: LINK.id9999, name: '黄金搭档', icon: 'icon/yin-yang', des: '旁边有合得来的店', price: 15, dis: 2 },
]);
