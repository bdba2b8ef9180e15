import type { PortraitFace } from '#art/people/portraits';
import type { SpeakingPortrait } from '@/kit/SpeakingPortrait';
import { absenceOf } from '@/zvframework/absences';

const QIYUE = 'NPCqiaoqiyue';
/** Lets 七月 say something at the counter of 鉴宝阁. While she is away 白先生 says its beginning, because he never ends a sentence. */
export function sayAtCounter(keeper: SpeakingPortrait, says: string, face: PortraitFace): void {
  const [begins] = says.split(/[，。？！]/);
  keeper.meet(absenceOf(QIYUE) ? { who: 'NPCantiquerian', says: `${begins}……`, face } : { who: QIYUE, says, face });
}
