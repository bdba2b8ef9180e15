/*
 * Lists the tunes offered on the phone, each with a name and a sound id from SOUND.
 */
import { rows } from '@/cfg';
import { SOUND } from '@/zvframework/sounds';

export default rows('phone_music_db', 'common', [
  { id: 1, name: '永兴街头', musicId: SOUND.townMusic },
  { id: 2, name: '公园下午', musicId: SOUND.parkMusic },
  { id: 3, name: '家里的灯', musicId: SOUND.homeMusic },
  { id: 4, name: '大巴进城', musicId: SOUND.titleMusic },
]);
