/*
 * Makes a row for each bird tone; ids and icons count from 1, SOUND.birds from 0, so it needs a
 * sound for each tone.
 */
import { birdTones } from '#content/sounds/effects';
import { rows } from '@/cfg';
import { SOUND } from '@/zvframework/sounds';

export default rows(
  'chorus_note_db',
  'screens',
  birdTones.map((_, i) => ({ id: i + 1, icon1: `game/chorus/bird${i + 1}`, icon2: `game/chorus/song${i + 1}`, soundId: SOUND.birds[i]! })),
);
