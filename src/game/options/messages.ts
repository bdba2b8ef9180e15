/*
 * Merges the payload types of two messages into `Messages`.
 */
import type { GuideId } from '@/cfgIds';

type OptionId = number;

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_GUIDE_BEGIN: { id: GuideId; step?: number };
    MSG_SELECT_OPTION: OptionId;
  }
}
