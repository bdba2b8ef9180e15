import { windowDialog } from '@/kit/screens';
import { area, bubble, group, image, inset, mainButton, row, text, touchable } from '@/kit/words';

const size = { width: 134, height: 140 } as const;
const applicant = <const N extends 1 | 2 | 3 | 4>(n: N) =>
  touchable(
    `buttonStaff${n}`,
    area(size, [
      bubble('card', [], { ...size, x: 0, y: 0 }),
      group(`nodeStaffOn${n}`, bubble('cardOn', [], size), { x: 0, y: 0 }),
      image(`spriteStaff${n}`, 88, { x: 0, y: 16 }),
      text(`labelStaff${n}`, 'title', { width: 126, textAlign: 'center', overflow: 'shrink', x: 0, y: -50 }),
    ]),
  );

export default windowDialog({ title: '招人', keeper: { who: 'role', says: '坐。先喝水，再说工钱。' }, width: 640, gap: 14 }, [
  row([applicant(1), applicant(2), applicant(3), applicant(4)], { gap: 12 }),
  inset([text('labelDesc', 'label', { width: 350, textAlign: 'center' }), mainButton('buttonSure', '就是你了', { width: 170, height: 58 })], {
    row: true,
    width: 580,
    height: 92,
    gap: 14,
    justify: 'center',
  }),
]);
