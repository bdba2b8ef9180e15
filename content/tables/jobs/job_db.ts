import { bestHour } from '#content/goods/oddHours';
import { rows } from '@/cfg';
import type { JobRow } from '@/game/jobs/rows';
import { E_JOB_ID, type JobId } from '@/zvframework/Const';

/** 元 for an ordinary game hour, at level 1 and at level 10. */
interface Pay {
  jobId: JobId;
  start: number;
  top: number;
  /** Whether the job opens by a test. */
  exam?: boolean;
}
const learned: Pay[] = [
  { jobId: E_JOB_ID.garbage, start: 10, top: 18 },
  { jobId: E_JOB_ID.moveBrick, start: 22, top: 70 },
  { jobId: E_JOB_ID.securityStaff, start: 40, top: 92, exam: true },
  { jobId: E_JOB_ID.diversion, start: 30, top: 90, exam: true },
  { jobId: E_JOB_ID.delivery, start: 38, top: 84, exam: true },
  { jobId: E_JOB_ID.waiter, start: 26, top: 79 },
];
/** Jobs for one hour a day, without levels. */
const simple = [
  ...([E_JOB_ID.bathReception, E_JOB_ID.netManager, E_JOB_ID.disFlyer] as const).map((jobId) => ({ jobId, hour: bestHour(jobId) })),
  { jobId: E_JOB_ID.disDrink, hour: 18 },
];

/** Each level needs more experience, and pays more by the same factor. */
const needExp = (level: number) => Math.round((100 * level ** 1.5) / 10) * 10;
const pay = ({ start, top }: Pay, level: number) => Math.round(start * (top / start) ** ((level - 1) / 9));
const id = (jobId: number, level: number) => jobId * 100 + level;

export default rows('job_db', 'common', [
  ...learned.flatMap((job) =>
    Array.from({ length: 10 }, (_, i): JobRow => {
      const level = i + 1;
      return {
        id: id(job.jobId, level),
        jobId: job.jobId,
        level,
        bDefaultUnlocked: job.exam ? 0 : 1,
        needExp: needExp(level),
        baseRewardAmount: pay(job, level),
      };
    }),
  ),
  ...simple.map(({ jobId, hour }): JobRow => ({ id: id(jobId, 1), jobId, level: 1, bDefaultUnlocked: 1, needExp: 0, baseRewardAmount: hour })),
]);
