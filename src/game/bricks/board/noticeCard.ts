import { engine } from '@/engine/engine';
import type { Node } from '@/engine/node';
import { eye } from '@/engine/text/legible';
import { type Piece, piece } from '@/kit/piece';
import { card, gap, group, image, okButton, space, text } from '@/kit/words';
import { bindingOf } from '@/zvframework/view/binding';
import { ComNoticeJob } from './ComNoticeJob';

/** From one sheet to the next, and how much wider they may be. */
const [PITCH, WIDER] = [240, 60] as const;
/** Of the screen, beside all four. */
const RIM = 40;
/** How much wider and higher a sheet is on a small screen, whose letters are larger: as wide as its sides are free. */
const growth = (): readonly [wider: number, higher: number] =>
  eye.wants > 0 ? [Math.min(WIDER, Math.max(0, (engine.width - RIM) / 4 - PITCH)), 30] : [0, 0];
/** Where letters are large, one of these may take two. */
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

/** A sheet of paper on the board, the `slot`th of four. Its words belong to the component on it, not to the view. */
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
