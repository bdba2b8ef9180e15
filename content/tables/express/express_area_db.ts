import { rows } from '@/cfg';

// The first street is the station's own, which is always served.
export default rows('express_area_db', 'common', [
  { id: 1, name: '江南路夜市', desc: '出门就到，拖鞋都不用换。', spr: 'icon/red-paper-lantern', costUnlock: 0, unlockLv: 1, baseIncome: 1 },
  { id: 2, name: '学院路', desc: '书、卷子，还有不想让老师看见的。', spr: 'icon/graduation-cap', costUnlock: 500, unlockLv: 4, baseIncome: 1.05 },
  { id: 3, name: '西厂区', desc: '箱子沉，话不多，给得爽快。', spr: 'icon/factory', costUnlock: 1200, unlockLv: 6, baseIncome: 1.1 },
  { id: 4, name: '清水湖', desc: '包裹小小的，里头的东西有名字。', spr: 'icon/castle', costUnlock: 2400, unlockLv: 8, baseIncome: 1.15 },
]);
