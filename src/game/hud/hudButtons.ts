import { game } from '@/zvframework/game';
import { viewClass } from '@/zvframework/view/registry';

/** A button that leads to a screen of a feature. It comes when the feature does. */
export interface HudButton {
  button: string;
  opens: string;
  context?: object;
  isShown?(): boolean;
  /** For its red disc. */
  count?(): number;
}

export const hudButtons: readonly HudButton[] = [
  { button: 'buttonBag', opens: 'vBagDialog' },
  { button: 'buttonPhone', opens: 'vMobileDialog' },
  { button: 'buttonMap', opens: 'vSmallMapDialog' },
  { button: 'buttonTask', opens: 'vTaskDialog' },
  { button: 'buttonSetting', opens: 'vSettingDialog' },
  { button: 'buttonAchieve', opens: 'vAchievementSystemDialog' },
  { button: 'buttonRadioStation', opens: 'vRadioStationDialog' },
  { button: 'buttonUpdateNotice', opens: 'vUpdateNoticeDialog' },
  { button: 'buttonCloudStorage', opens: 'vCloudStorageUploadDialog', isShown: () => game.mgrSdk.isSupportCloudStorage() },
  {
    button: 'buttonPersonalInformation',
    get opens() {
      return game.mgrGameRole.gameRoleId === 2 ? 'vPersonallnformationDialog2' : 'vPersonallnformationDialog';
    },
  },
];

export const isOffered = ({ opens, isShown }: HudButton): boolean => viewClass(opens) !== undefined && (isShown?.() ?? true);
