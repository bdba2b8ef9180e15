import type { Pieces } from '@/kit/piece';
import type { SpeakerLook } from '@/kit/SpeakingPortrait';
import { windowDialog } from '@/kit/screens';
import { inset, mainButton, price, row, say, text } from '@/kit/words';

/** The note with the result of a shift, line by line, and the sum. It is paid already. */
export const deliveryNote = <const L extends Pieces>(title: string, keeper: SpeakerLook, lines: L, sum: string) =>
  windowDialog({ title, width: 480, closable: false, keeper, gap: 14 }, [
    inset(lines, { width: 340, gap: 9, padding: 16 }),
    row([say(sum, 'title'), price('labelIncome', { big: true })], { gap: 10 }),
    text('labelHour', 'note'),
    mainButton('buttonOk', '确 定', { width: 190, height: 58 }),
  ]);
