/*
 * Gives sample contexts for two job dialogs, so each has the values it reads.
 */
import type { Samples } from '@/play/samples';
import { E_JOB_ID } from '@/zvframework/Const';

export default {
  views: {
    vTestResultDialog: () => ({ score: 86, jobId: E_JOB_ID.diversion }),
    vOddJobDialog: () => ({ jobId: E_JOB_ID.netManager }),
  },
} satisfies Samples;
