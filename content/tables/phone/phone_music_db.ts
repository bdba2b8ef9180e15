import { rows } from '@/cfg';

export default rows('phone_music_db', 'common', [
  { id: 1, name: '永兴街头', musicId: 4 },
  { id: 2, name: '公园下午', musicId: 8 },
  { id: 3, name: '家里的灯', musicId: 114 },
  { id: 4, name: '大巴进城', musicId: 1 },
]);
