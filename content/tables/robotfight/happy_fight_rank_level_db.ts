import { rows } from '@/cfg';

// Each tier has five stars. The last one has no end.
export default rows('happy_fight_rank_level_db', 'common', [
  { id: 1, level: 1, name: '塑料', icon: 'icon/medal-bucket' },
  { id: 2, level: 6, name: '铁皮', icon: 'icon/medal-paperclip' },
  { id: 3, level: 11, name: '不锈钢', icon: 'icon/medal-spoon' },
  { id: 4, level: 16, name: '铸铁', icon: 'icon/medal-anchor' },
  { id: 5, level: 21, name: '合金', icon: 'icon/medal-gear' },
  { id: 6, level: 26, name: '钢铁无情', icon: 'icon/medal-crown' },
]);
