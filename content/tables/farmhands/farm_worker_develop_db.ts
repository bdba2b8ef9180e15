import { farmhands, parents } from '#content/goods/farmhands';
import { rows } from '@/cfg';

const LEVELS = 20;
/** 元 for a training at level 1. Each further level adds as much. */
const LESSON = 80;

/** With each level a worker works a little longer, faster and with more focus, and learns a little slower. */
export default rows(
  'farm_worker_develop_db',
  'common',
  [...parents, ...farmhands].flatMap(({ id, hours, capability, focus }) =>
    Array.from({ length: LEVELS }, (_, i) => ({
      id: id * 100 + i + 1,
      workerId: id,
      level: i + 1,
      needDevelopValue: 10 + 2 * i,
      upgradeNeedMoneyAmount: LESSON * (i + 1),
      workDuration: Math.round((hours + 0.1 * i) * 10) / 10,
      capability: Math.round(capability + 2.5 * i),
      focus: Math.min(100, focus + 2 * i),
    })),
  ),
);
