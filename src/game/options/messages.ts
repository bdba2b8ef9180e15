import type { GuideId } from '@/cfgIds';

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_GUIDE_BEGIN: { id: GuideId; step?: number };
    MSG_SELECT_OPTION: number;
  }
}
