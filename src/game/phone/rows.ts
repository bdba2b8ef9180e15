import type { SoundId } from '@/zvframework/sounds';

/** An app on the phone, by its place on the screen. */
export interface PhoneAppRow {
  id: number;
  /** Under its button. */
  appName: string;
  /** The view that opens inside the phone. Apps with a dialog of their own name that. */
  appViewName: string;
  /** Its button in each theme: `appBtnIcon` and the theme's `idx`. */
  appBtnIcon1: string;
  appBtnIcon2: string;
  appBtnIcon3: string;
}
export interface PhoneThemeRow {
  id: number;
  /** Which buttons the apps show. */
  idx: 1 | 2 | 3;
  name: string;
  /** How it looks in the list of themes. */
  settingIcon: string;
  /** Behind the apps of the new phone. */
  background: string;
}
export interface PhoneMusicRow {
  id: number;
  name: string;
  /** `sound_db` */
  musicId: SoundId;
}
declare module '@/cfg' {
  interface Tables {
    phone_app_db: PhoneAppRow;
    phone_theme_db: PhoneThemeRow;
    phone_music_db: PhoneMusicRow;
  }
}
