import { engine } from '@/engine/engine';
import type { Node } from '@/engine/node';
import { eye } from '@/engine/text/legible';
import { type Piece, piece } from '@/kit/piece';
import { card, gap, group, image, okButton, space, text } from '@/kit/words';
import { bindingOf } from '@/zvframework/view/binding';
import { ComNoticeJob } from './ComNoticeJob';

/** `PITCH`: design units from one notice to the next. `WIDER`: by how much a notice can grow in width. */
const [PITCH, WIDER] = [240, 60] as const;
/** Design units of the screen that stay free beside the four notices. */
const SCREEN_MARGIN = 40;
/** Returns by how much a notice grows where letters are drawn larger. In width it takes only what the screen has left. */
const growth = (): readonly [wider: number, higher: number] =>
  eye.wants > 0 ? [Math.min(WIDER, Math.max(0, (engine.width - SCREEN_MARGIN) / 4 - PITCH)), 30] : [0, 0];
/** Text style of a line, with a fixed width so that large letters may take two rows. */
const line = (wider: number) => ({ width: 194 + wider, textAlign: 'center' }) as const;

const sheet = (wider: number, higher: number) =>
  card(
    [
      image('spriteIcon', 56),
      text('labelJob', 'name'),
      text('labelDesc', 'label', { width: 188 + wider, textAlign: 'center' }),
      space(),
      text('labelPay', 'note', line(wider)),
      text('labelHours', 'note', line(wider)),
      text('labelEarns', 'number'),
      text('labelShare', 'note', line(wider)),
      text('labelOpen', 'label', line(wider)),
      gap(3),
      okButton('buttonLook', '去看看', { width: 150, label: 'labelLook' }),
    ],
    { width: 222 + wider, height: 396 + higher, gap: 5, padding: { left: 14, right: 14, top: 16, bottom: 18 } },
  );

/** A notice on the board, in place `slot` (0 to 3). Its labels are fields of `ComNoticeJob`, not of the view. */
export const noticeCard = <const N extends string>(field: N, slot: number): Piece<{ [K in N]: Node }> =>
  piece(() => {
    const [wider, higher] = growth();
    const node = sheet(wider, higher).build();
    const notice = node.addComponent(ComNoticeJob);
    node.walk((part) => {
      const binding = bindingOf(part);
      if (binding) Reflect.set(notice, binding.field, binding.part);
    });
    return group(
      field,
      piece(() => node),
      { x: (slot - 1.5) * (PITCH + wider), y: 22 + higher / 5 },
    ).build();
  });
