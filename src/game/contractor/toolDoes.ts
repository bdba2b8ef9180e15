/*
 * Builds a tool's short text from its row; a fixed text for its id comes first.
 */
import { cfg } from '@/cfg';
import { type ContracterMoveBrickBuffRow, UNLIMITED_BUFF_ID } from './rows';

const allDay: Record<number, string> = {
  [UNLIMITED_BUFF_ID.zqy]: '淋雨不着凉',
  [UNLIMITED_BUFF_ID.blg]: '暴晒不中暑',
  [UNLIMITED_BUFF_ID.djx]: '一整天不累',
};

/** Says in a few words what a tool does. */
export function toolDoes({ id, bPurify, addEnergyValue, speedValue, rainSpeedValue }: ContracterMoveBrickBuffRow): string {
  const carries = cfg.get_move_brick_buff_db(id)?.amountValue ?? 0;
  // Order is priority, since two effects at most survive. With speed 5, rain speed 16 counts as
  // fast in rain, but 15 doesn't.
  const does = [
    addEnergyValue >= 100 ? '吃饱有劲' : addEnergyValue > 0 && '回点劲',
    bPurify && '不发呆',
    rainSpeedValue > speedValue + 10 ? '下雨也快' : speedValue > 0 && '走得快',
    carries > 0 && (speedValue < 0 ? '搬多走慢' : '搬得多'),
  ].filter(Boolean);
  // `CrewHud` splits at this comma to show only the first effect.
  return allDay[id] ?? does.slice(0, 2).join('，');
}
