import type { JobId } from '@/zvframework/Const';

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_JOB_FINISHED: JobId;
    MSG_WORK_SETTLEMENT: JobId;
  }
}
