/*
 * Lays out the full-screen repair shop: the keeper, the chosen antique with its flip button, a
 * panel of details, and the list of candidates along the bottom. Some parts exclude each other,
 * and the view script switches them: `nodeRepair` gives way to the stamp in `nodeOver` once the
 * repairs are complete, and `buttonAd` takes the place of `buttonRepair` when the day's tries are
 * used up. The list cell of 120 by 110 has to match the size of the item prefab.
 */
import { list } from '@/kit/list';
import { markedThing } from '@/kit/markedThing';
import { standing } from '@/kit/people';
import { fullScreenDialog } from '@/kit/screens';
import { area, at, blueButton, column, group, mainButton, panel, picture, plainButton, price, text } from '@/kit/words';
import { progress } from '../progress';

/**
 * Added to y alone, so a point that `at` puts at y 0 lands at y 32 in the content, while x passes
 * unchanged.
 */
const CENTRE = 32;
/** Turns a place on the screen into one in the content, whose middle lies a little lower. */
const on = (x: number, y: number) => ({ x: at(x, y).x, y: at(x, y).y + CENTRE });

/** The player chooses a thing for repair. */
export default fullScreenDialog({ title: '修古董', money: true, ground: 'game/antiques/shop' }, [
  area({ width: 984, height: 492 }, [
    standing(
      'keeper',
      { who: 'NPCantiquerian', says: '能修。修完了它还认不认你，就……', face: 'smile' },
      { width: 170, widest: 180, ...on(640, 314) },
    ),
    markedThing('thing', 300, on(404, 300), 390),
    group('nodeFlip', plainButton('buttonFlip', '翻过来', { width: 108, height: 46 }), on(236, 400)),
    group(
      'nodeDetail',
      panel(
        [
          group('nodeTitle', text('labelName', 'name', { width: 210, textAlign: 'center', overflow: 'shrink' })),
          price('labelPrice', { big: true }),
          progress(210),
          group(
            'nodeRepair',
            column(
              [
                mainButton('buttonRepair', '上 手 修', { width: 210, height: 56 }),
                blueButton('buttonAd', '再修一回', { width: 210, height: 56, icon: 'video', hidden: true }),
                text('labelToday', 'note'),
              ],
              { gap: 6 },
            ),
          ),
          group('nodeOver', picture('game/antiques/stamp-mended'), { hidden: true }),
        ],
        { width: 246, gap: 10 },
      ),
      on(874, 256),
    ),
    panel([list('nodeList', { width: 780, height: 116, cell: [120, 110], rows: 1, gap: 10, padding: 3 })], { padding: 8, ...on(430, 504) }),
  ]),
]);
