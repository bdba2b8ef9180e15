/*
 * Stacks the room, seen through the scene camera, under a layer with the signs, the operations and
 * the furniture panel. The panel holds the tabs, the page arrows and a list of one row: five cells
 * of 130, four gaps of 15 and a padding of 5 at both ends take 720 of its 735 units, which fits
 * the five entries that the view puts on a page. `buttonShow` starts hidden, because it takes the
 * place of the panel only while that is folded away.
 */
import { list } from '@/kit/list';
import { piece } from '@/kit/piece';
import { titlePlate } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, bubble, closeButton, group, panel, pill, plainButton, row, say, spot, text, touchable } from '@/kit/words';
import { arrow, operations, screen } from '@/world/home/editorStage';
import { sceneCamera } from '@/world/home/homeStage';

/**
 * A tab with two faces: the plain one always lies below, and `nodeActive` covers it with a white
 * title when the view marks the tab as open. The number goes into both names, so tab 3 gives
 * `buttonType3` and `nodeActive3`, and `const N` keeps it as a literal type. The view relies on
 * this numbering to match tabs with kinds of furniture.
 */
const tab = <const N extends 1 | 2 | 3 | 4>(n: N, says: string) =>
  touchable(
    `buttonType${n}`,
    area({ width: 98, height: 44 }, [
      bubble('tab', [], { width: 98, height: 44, x: 0, y: 0 }),
      say(says, 'title', { x: 0, y: 2 }),
      group(`nodeActive${n}`, bubble('tabOn', [say(says, 'title', { color: color.white })], { width: 98, height: 44, x: 0, y: 0 }), { hidden: true }),
    ]),
  );

/** The room, and below it the lists of furniture, pictures, floors and wallpaper. */
export default area(screen, [
  group('nodeGame', sceneCamera),
  group(
    'nodeUI',
    area(screen, [
      spot('nodeSigns', { x: 0, y: 0 }),
      group('nodeOperation', operations, { x: 0, y: 0, hidden: true }),
      group(
        'nodeFurnitureBg',
        panel(
          [
            row(
              [
                group('nodeMenu', row([tab(1, '家具'), tab(2, '墙饰'), tab(3, '地板'), tab(4, '墙纸')], { gap: 6 })),
                row(
                  [
                    arrow('buttonPrew', 'arrowLeft'),
                    text('labelPage', 'number', { width: 50, textAlign: 'center' }),
                    arrow('buttonNext', 'arrowRight'),
                  ],
                  {
                    gap: 6,
                    width: 194,
                    height: 46,
                    justify: 'center',
                  },
                ),
                plainButton('buttonHide', '收起', { width: 90, height: 44 }),
              ],
              { gap: 14 },
            ),
            area({ width: 735, height: 146 }, [
              list('nodeList', { width: 735, height: 146, cell: [130, 140], rows: 1, gap: 15, padding: 5, x: 0, y: 0 }),
              group('nodeNoneTip', say('包里没有这一类。去住得下看看？', 'body', { color: color.ink2 }), { x: 0, y: 0, hidden: true }),
            ]),
          ],
          { width: 764, height: 216, padding: { left: 8, right: 8, top: 8, bottom: 10 }, gap: 4 },
        ),
        { x: -120, y: -174, anchor: 'LLB' },
      ),
      plainButton('buttonShow', '家具', { width: 110, height: 52, x: -446, y: -252, anchor: 'LLB', hidden: true }),
      group(
        'nodeTitlePlate',
        piece(() => titlePlate('布置小屋')),
        { x: -400, y: 250, anchor: 'LLT' },
      ),
      group('nodeComfort', pill('labelComfort', 'home-armchair', { width: 130 }), { x: 366, y: 254, anchor: 'LRT' }),
      closeButton('buttonClose', { x: 480, y: 254, anchor: 'LRT' }),
    ]),
  ),
]);
