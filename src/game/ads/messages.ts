/*
 * Adds the messages about ads to the shared `Messages` interface, so that their names and data are
 * type-checked; nothing runs here.
 */
import type { AdUserData } from '@/zvsdk/adUserData';

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_NATIVE_AD_SDK_NATIVE_DATA_REFRESH: { advId: string; userData: AdUserData };
    MSG_NATIVE_BAR_SHOW: { show: boolean };
    MSG_NATIVE_DATA_REFRESH: { advId: string };
    MSG_USER_CLOSE_NATIVE_BANNER: { viewName: string };
    MSG_VIDEO_AD_EVENT_START: { adEventId?: string };
  }
}
