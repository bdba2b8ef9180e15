import type { SoundId } from '@/zvframework/sounds';

/** An app on the phone. */
export interface PhoneAppRow {
  id: number;
  /** Name below the button. */
  appName: string;
  /** View of the app inside the phone, or its own dialog. */
  appViewName: string;
  /** Button in each theme: `appBtnIcon` and the theme's `idx`. */
  appBtnIcon1: string;
  appBtnIcon2: string;
  appBtnIcon3: string;
}
export interface PhoneThemeRow {
  id: number;
  /** Number of the set of buttons. */
  idx: 1 | 2 | 3;
  name: string;
  /** Picture in the list of themes. */
  settingIcon: string;
  /** Picture behind the apps of the new phone. */
  background: string;
}
export interface PhoneMusicRow {
  id: number;
  name: string;
  /** Id in `sound_db`. */
  musicId: SoundId;
}
declare module '@/cfg' {
  interface Tables {
    phone_app_db: PhoneAppRow;
    phone_theme_db: PhoneThemeRow;
    phone_music_db: PhoneMusicRow;
  }
}
