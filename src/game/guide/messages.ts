import type { GuideId } from '@/cfgIds';

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_CANCEL_GUIDE: undefined;
    MSG_END_GUIDE: GuideId;
    MSG_GUIDE_END: { id: GuideId };
    MSG_GUIDE_POINT: { id: string };
  }
}
