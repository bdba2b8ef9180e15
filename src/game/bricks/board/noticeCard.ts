import type { Node } from '@/engine/node';
import type { Place } from '@/kit/build';
import { type Piece, piece } from '@/kit/piece';
import { card, group, image, okButton, space, text } from '@/kit/words';
import { bindingOf } from '@/zvframework/view/binding';
import { ComNoticeJob } from './ComNoticeJob';

/** Where letters are large, one of these may take two. */
const line = { width: 194, textAlign: 'center' } as const;

const parts = card(
  [
    image('spriteIcon', 56),
    text('labelJob', 'name'),
    text('labelDesc', 'label', { width: 188, textAlign: 'center' }),
    space(),
    text('labelPay', 'note', line),
    text('labelHours', 'note', line),
    text('labelEarns', 'number'),
    text('labelShare', 'note', line),
    text('labelOpen', 'label', line),
    okButton('buttonLook', '去看看', { width: 150, label: 'labelLook' }),
  ],
  { width: 222, height: 396, gap: 5, padding: { left: 14, right: 14, top: 16, bottom: 18 } },
);

/** A sheet of paper on the board. Its words belong to the component on it, not to the view. */
export const noticeCard = <const N extends string>(field: N, place: Place): Piece<{ [K in N]: Node }> =>
  piece(() => {
    const node = parts.build();
    const notice = node.addComponent(ComNoticeJob);
    node.walk((part) => {
      const binding = bindingOf(part);
      if (binding) Reflect.set(notice, binding.field, binding.part);
    });
    return group(
      field,
      piece(() => node),
      place,
    ).build();
  });
