import { RoundTableProbability, randomOne } from '@/zvframework/tools/random';
import type { DiDiCustomerRow } from '../rows';
import type { Jolt } from './Jolts';
import type { DiDiOrder } from './order';

/** What passengers say at once: when they are shaken, when their time runs short, and when it has run out. */
export const cries: Record<Jolt | 'soon' | 'late', readonly string[]> = {
  brake: ['哎哟，急刹！', '刹车轻点儿！', '刹这么急！'],
  bend: ['弯拐得太快啦！', '我贴窗户上了！', '慢点拐，慢点拐！'],
  soon: ['师傅，能再快点吗？', '快来不及了！'],
  late: ['完了，迟到了……', '不用赶了，已经晚了。'],
};
/** What passengers write in their reviews. */
const reasons = {
  inTime: ['说几分钟就几分钟，赶上了。', '表都没这车准。'],
  late: ['迟到了，人家已经散场了。', '我说了我赶时间的。'],
  smooth: ['一路没急刹，差点睡着。', '真稳，茶都没洒。'],
  shaken: ['颠了一下，人倒是不错。'],
  delayed: ['晚了点，人倒是不错。'],
  brake: ['那一脚急刹，早饭都醒了。', '刹得太猛，脖子短了一截。'],
  bend: ['拐弯像甩干机。', '弯拐得太快，人贴窗户上了。'],
} as const;
/** Most faults of a ride that count. */
const MAX_FAULTS = 3;

/**
 * Draws a passenger's review. Hurried passengers judge the time, all others how smoothly the car drove. A ride without a fault gets no bad review;
 * each fault makes a good one rarer and a bad one likelier.
 */
export function drawReview(
  { goodWeight, nothingWeight, badWeight }: DiDiCustomerRow,
  { bUrgent, urgentRestTime, jolts }: Pick<DiDiOrder, 'bUrgent' | 'urgentRestTime' | 'jolts'>,
): { praise: 1 | 0 | -1; says: string } {
  const bLate = bUrgent && urgentRestTime === 0;
  const faults = bUrgent ? Number(bLate) : Math.min(MAX_FAULTS, jolts.length);
  const good = bLate ? 'delayed' : bUrgent ? 'inTime' : faults ? 'shaken' : 'smooth';
  const bad = bLate ? 'late' : (jolts.at(-1) ?? 'late');
  const write = (reason: keyof typeof reasons) => `“${randomOne(reasons[reason])}”`;
  const drawn = RoundTableProbability(
    [
      { praise: 1 as const, weight: faults ? goodWeight / 2 ** faults : goodWeight + badWeight },
      { praise: 0 as const, weight: nothingWeight },
      { praise: -1 as const, weight: faults * badWeight },
    ],
    'weight',
  );
  if (drawn?.praise === 1) return { praise: 1, says: `顾客给了你一个好评！${write(good)}` };
  if (drawn?.praise === -1) return { praise: -1, says: `顾客给了你一个差评！${write(bad)}不扣钱，升级的好评少一个` };
  return { praise: 0, says: '顾客未对的你的服务进行评价' };
}
