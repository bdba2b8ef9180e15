/*
 * Lays out the offer of faster walking and riding with three alternative button rows. The simple
 * row is visible at first, and the two with a banner button start hidden.
 */
import { windowDialog } from '@/kit/screens';
import { blueButton, column, group, icon, inset, mainButton, plainButton, row, say } from '@/kit/words';

/** The two buttons of the dialog with a banner's button between them. */
const besideAd = <const I extends 1 | 2, const B>(i: I, banner: B) =>
  [plainButton(`buttonClose${i}`, '慢慢走', { width: 120 }), banner, mainButton(`buttonAd${i}`, '加速', { width: 130, icon: 'video' })] as const;

/**
 * `besideAd` puts its number into the names, giving `buttonClose1` and `buttonAd1` in one row and
 * `buttonClose2` and `buttonAd2` in the other, so no name occurs twice. Its const type parameters
 * and `as const` keep these names as exact types.
 */
export default windowDialog(
  { title: '风风火火', keeper: { who: 'role', says: '鞋比我先想跑。', face: 'happy' }, width: 460, closable: false, gap: 20 },
  [
    inset(
      [
        icon('running-shoe', 76),
        column([say('三个小时里，', 'body'), say('走路骑车都快四分之一。', 'body'), say('别人帮的忙，一天一回。', 'note')], {
          gap: 4,
          items: 'start',
        }),
      ],
      {
        row: true,
        width: 380,
        gap: 16,
        justify: 'center',
      },
    ),
    group(
      'nodeBtnsSimple',
      row([plainButton('button1', '慢慢走', { width: 150 }), mainButton('button2', '加速', { width: 180, icon: 'video' })], { gap: 16 }),
    ),
    group('nodeBtnsViewAds1', row(besideAd(1, blueButton('buttonNativeBanner1', '查看广告', { width: 130 })), { gap: 12 }), { hidden: true }),
    group('nodeBtnsViewAds2', row(besideAd(2, blueButton('buttonNativeBanner2', '查看广告', { width: 130, label: 'labelNative2' })), { gap: 12 }), {
      hidden: true,
    }),
  ],
);
