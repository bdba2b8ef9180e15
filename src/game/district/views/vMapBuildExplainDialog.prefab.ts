import { windowDialog } from '@/kit/screens';
import { area, column, group, icon, mainButton, pageMark, picture, row, say, touchable } from '@/kit/words';

const size = { width: 430, height: 226 };
const arrow = { width: 50, height: 70 };
const page = <const N extends 1 | 2 | 3 | 4>(n: N, pic: string, title: string, says: string) =>
  group(`nodePage${n}`, column([icon(pic, 92), say(title, 'name'), say(says, 'body', { width: 410, textAlign: 'center' })], { ...size, gap: 10 }), {
    x: 0,
    y: 0,
    hidden: n > 1,
  });

/** Explains on four pages how to run a shop. */
export default windowDialog(
  { title: '开店四件事', keeper: { who: 'xiaosheng', says: '四件事，我背了一晚上。' }, width: 560, gap: 12, closable: false },
  [
    area({ width: 524, height: size.height }, [
      page(1, 'package', '早上把货架摆满', '白天一件一件地卖。不管睡多久、忙多久，一样东西只多卖一件。所以货要早上补，种类要多。'),
      page(2, 'money-bag', '第二天倒钱匣子', '店修好的当天先别急，账要过夜才是账。往后一家店一天能倒一次，忘了也不会丢。'),
      page(3, 'handshake', '邻居会帮忙', '挨着别的店、花草、长椅和灯，客人更多，卖得更贵。同一种店挨着开，两家都叹气。'),
      page(4, 'up-arrow', '热闹了，再盖高', '店和摆设都算繁荣度，到了数就能开新的店。每升一级多一层楼、多一样货、多二十格货架。'),
      touchable('buttonLeft', area(arrow, [picture('2d/ui/kit/arrowLeft', { x: 0, y: 0 })]), { x: -236, y: 0, hidden: true }),
      touchable('buttonRight', area(arrow, [picture('2d/ui/kit/arrowRight', { x: 0, y: 0 })]), { x: 236, y: 0 }),
    ]),
    row([pageMark(1), pageMark(2), pageMark(3), pageMark(4)], { gap: 12 }),
    mainButton('buttonOk', '知道了', { width: 200, height: 56 }),
  ],
);
