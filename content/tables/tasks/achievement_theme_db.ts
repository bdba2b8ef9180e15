/*
 * Names the themes that `theme` in achievement_db refers to, so an id in use has to stay.
 */
import { rows } from '@/cfg';

export default rows('achievement_theme_db', 'common', [
  { id: 0, name: '全部', icon: 'icon/trophy' },
  { id: 1, name: '干活', icon: 'icon/brick' },
  { id: 2, name: '街坊', icon: 'icon/speech-balloon' },
  { id: 3, name: '住处', icon: 'icon/bed' },
  { id: 4, name: '闲着', icon: 'icon/mantou' },
  { id: 5, name: '其他', icon: 'icon/star' },
]);
