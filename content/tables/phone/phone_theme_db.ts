/*
 * Lists three wallpapers for the phone, each using one picture both as its icon in the settings
 * and as background.
 */
import { rows } from '@/cfg';

export default rows('phone_theme_db', 'common', [
  { id: 1, idx: 1, name: '晴天', settingIcon: 'game/phone/wallpaper1', background: 'game/phone/wallpaper1' },
  { id: 2, idx: 2, name: '傍晚', settingIcon: 'game/phone/wallpaper2', background: 'game/phone/wallpaper2' },
  { id: 3, idx: 3, name: '夜里', settingIcon: 'game/phone/wallpaper3', background: 'game/phone/wallpaper3' },
]);
