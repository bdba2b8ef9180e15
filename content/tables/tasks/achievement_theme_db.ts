import { rows } from '@/cfg';

export default rows('achievement_theme_db', 'common', [
  { id: 0, icon: 'icon/trophy' },
  { id: 1, icon: 'icon/brick' },
  { id: 2, icon: 'icon/speech-balloon' },
  { id: 3, icon: 'icon/bed' },
  { id: 4, icon: 'icon/mantou' },
  { id: 5, icon: 'icon/star' },
]);
