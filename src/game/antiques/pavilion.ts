import type { PortraitFace } from '#art/people/portraits';
import type { Somebody } from '@/kit/Somebody';
import { absenceOf } from '@/zvframework/absences';

const HERS = 'NPCqiaoqiyue';
/** What is said at the counter of 鉴宝阁: by 七月, or while she is gone or out with the player by 白先生, who never ends a sentence. */
export function sayAtCounter(keeper: Somebody, says: string, face: PortraitFace): void {
  const [begins] = says.split(/[，。？！]/);
  keeper.meet(absenceOf(HERS) ? { who: 'NPCantiquerian', says: `${begins}……`, face } : { who: HERS, says, face });
}
