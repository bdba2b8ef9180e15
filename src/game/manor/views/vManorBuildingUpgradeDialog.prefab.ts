/*
 * Lays out three bands: the building with its product and the time left, the store with its
 * buttons, and the next level. The last band holds both the costs and the text for the highest
 * level, and the view shows one of the two. `nodeBox` is an empty spot that the view fills with
 * places at run time; its width of 420 has to equal `BOX` there, or the places would run over or
 * leave a gap. The costs are numbered 1 to 4, and the view finds their nodes by these numbers.
 */
import { bar } from '@/kit/controls';
import { windowDialog } from '@/kit/screens';
import { area, bubble, column, group, icon, image, mainButton, okButton, plainButton, row, rule, say, spot, strip, text } from '@/kit/words';

/**
 * Inner width shared by the bands and the rule, while the window itself is 40 wider, 680. The
 * contents have to stay within it: the top row takes 178 + 18 + 420 = 616, and the store takes 30
 * of padding, 420 for the box, a gap of 14 and 150 for the buttons, 614 together. A wider box or
 * text has to be checked against these sums.
 */
const WIDTH = 640;
/** A cost, on a dark strip for its light figures. */
const cost = <const N extends 1 | 2 | 3 | 4>(n: N) =>
  group(
    `nodeCost${n}`,
    area({ width: 76, height: 70 }, [
      bubble('slot', [], { width: 76, height: 70, x: 0, y: 0 }),
      image(`spriteCost${n}`, 36, { x: 0, y: 9 }),
      strip([text(`labelHaveAmount${n}`, 'number', { size: 13 }), text(`labelNeedAmount${n}`, 'number', { size: 13, color: 0xffffff })], {
        width: 66,
        height: 19,
        x: 0,
        y: -22,
      }),
    ]),
  );

/** A building's product, its store, and the cost of the next level. */
export default windowDialog({ title: '家园', width: WIDTH + 40, gap: 12 }, [
  row(
    [
      bubble('insetLight', [image('spriteBuildingIcon', 122)], { width: 178, height: 142, padding: 10 }),
      column(
        [
          row([text('labelName', 'name'), row([say('Lv.', 'number'), text('labelBuildingLevel', 'number')], { gap: 1 })], { gap: 12 }),
          text('labelBuildingDesc', 'label', { width: 420 }),
          row(
            [
              image('spriteGenerateIcon', 40),
              column(
                [
                  row([text('labelGenerateName', 'title'), row([text('labelGenerateSpeed', 'number'), say('小时一个', 'note')], { gap: 3 })], {
                    gap: 10,
                  }),
                  row([bar('progressBarRestTime', { width: 220, height: 13 }), icon('alarm-clock', 18), text('labelRestTime', 'number')], { gap: 7 }),
                ],
                { items: 'start', gap: 5 },
              ),
            ],
            { gap: 10 },
          ),
        ],
        { items: 'start', gap: 9 },
      ),
    ],
    { gap: 18, width: WIDTH },
  ),
  bubble(
    'inset',
    [
      column(
        [
          row(
            [
              row([say('食盒里有', 'title'), text('labelGeneratedAmount', 'number'), say('件', 'title')], { gap: 4 }),
              bar('progressBarGenerateProgress', { width: 130, height: 12, fill: 0xffc53a }),
              text('labelGeneratingAmount', 'number'),
              group('nodeFull', say('装满了，停工等你', 'label', { color: 0xc8452f })),
            ],
            { gap: 10 },
          ),
          spot('nodeBox', { width: 420, height: 66 }),
        ],
        { items: 'start', gap: 6 },
      ),
      column(
        [mainButton('buttonReceive', '收 取', { width: 150, height: 54, size: 23 }), plainButton('buttonAd', '装满', { icon: 'video', width: 150 })],
        { gap: 7 },
      ),
    ],
    { row: true, width: WIDTH, padding: { left: 16, right: 14, top: 10, bottom: 12 }, gap: 14, spread: true },
  ),
  rule(WIDTH),
  row(
    [
      group('nodeUpgradeCost', row([cost(1), cost(2), cost(3), cost(4)], { gap: 8 })),
      group('nodeFullLevel', row([icon('trophy', 36), say('手艺到顶了，再好就不像自己家的了。', 'title')], { gap: 10 })),
      okButton('buttonUpgrade', '升级', { icon: 'up-arrow', width: 130, height: 52 }),
    ],
    { gap: 18, height: 70 },
  ),
]);
