/*
 * Lays out the result of a visit: the player's face, the stamp and the gains in a window, with the
 * talk box beneath it for the masseur's last words. nodeExtra begins hidden and is shown by the
 * dialog when the oil has a buff.
 */
import { inPlace } from '@/kit/people';
import { windowDialog } from '@/kit/screens';
import { area, column, group, image, inset, row, say, text } from '@/kit/words';
import { talkBox } from '../talkBox';

/**
 * The three stamps lie on the same spot and begin hidden; the dialog picks one by the event's
 * endTag.
 */
const stamp = <const N extends 1 | 2 | 3>(n: N, says: string, tint: number) =>
  group(`nodeEndTag${n}`, say(says, 'heading', { color: tint }), { x: 0, y: 0, hidden: true });

export default area({ width: 1024, height: 576 }, [
  windowDialog({ title: '高了两厘米', width: 560, closable: false, gap: 12, y: 80 }, [
    row(
      [
        inPlace('massage', image('spriteEmoji', { width: 130, height: 150 }), { width: 156, height: 176 }),
        column(
          [
            area({ width: 280, height: 60 }, [stamp(1, '舒坦！', 0x2f7d28), stamp(2, '还行。', 0xb8741a), stamp(3, '哎哟……', 0xb33a2a)]),
            inset(
              [
                group('nodeComfort', row([say('舒适度', 'label'), text('labelComfort', 'number')], { width: 240, spread: true })),
                row([say('心态', 'label'), text('labelFeel', 'number')], { width: 240, spread: true }),
                row([say('健康', 'label'), text('labelHealth', 'number')], { width: 240, spread: true }),
                group('nodeExtra', text('labelBuffDesc', 'note', { width: 240 }), { hidden: true }),
              ],
              { width: 280, gap: 8, padding: 14 },
            ),
          ],
          { gap: 8 },
        ),
      ],
      { gap: 20 },
    ),
  ]),
  talkBox({ x: 0, y: -186 }),
]);
