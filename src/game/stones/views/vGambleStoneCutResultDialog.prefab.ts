/*
 * Lays out the result dialog with two alternative bodies at the same place, nodeSuccess for a jade
 * and nodeFail for an empty stone. Both start hidden, and the dialog's code shows one of them once
 * it knows what was in the stone. The two ray layers and the jade share one centre, so the layers
 * can turn behind it. The spots nodeJade and nodeStone are empty holders to which the code adds
 * the picture, and the share button also starts hidden.
 */
import { here } from '@/kit/here';
import { sign } from '@/kit/screens';
import { area, at, color, column, deco, group, image, mainButton, panel, picture, plainButton, row, say, spot, text } from '@/kit/words';

/**
 * Builds one effect line with its name on the left and the change on the right. The name shrinks
 * to fit 210 of the 290 units, which leaves room for the number. The generic parameters keep the
 * exact field names, so the typed view knows each label.
 */
const effect = <const G extends string, const T extends string, const C extends string>(node: G, says: T, change: C) =>
  group(node, row([text(says, 'label', { width: 210, overflow: 'shrink' }), text(change, 'number')], { width: 290, spread: true }));
/**
 * The badge has the same size in both bodies.
 */
const quality = <const N extends string>(field: N) => image(field, { width: 130, height: 60 });

/** The result of a cut: the jade in front of rays of light, or the empty stone. */
export default area({ width: 1024, height: 576 }, [
  group(
    'nodeSuccess',
    area({ width: 900, height: 420 }, [
      group('nodeLight1', deco('rays', here), { x: -190, y: 6 }),
      group('nodeLight2', deco('rays', here), { x: -190, y: 6 }),
      spot('nodeJade', { x: -190, y: 6 }),
      picture('game/stonehall/sparkle', { x: -300, y: 96 }),
      picture('game/stonehall/sparkle', { x: -84, y: 60, width: 28, height: 28 }),
      picture('game/stonehall/sparkle', { x: -104, y: -84, width: 34, height: 34 }),
      group(
        'nodeFacts',
        panel(
          [
            row([text('labelTitle', 'name', { size: 32 }), quality('spriteQuality')], { gap: 14 }),
            text('labelColor', 'title', { color: color.leafDark, size: 20 }),
            text('labelIntroduce', 'label', { width: 290, textAlign: 'center' }),
            column(
              [
                effect('nodeEffect1', 'labelEffect1', 'labelChange1'),
                effect('nodeEffect2', 'labelEffect2', 'labelChange2'),
                effect('nodeEffect3', 'labelEffect3', 'labelChange3'),
              ],
              { gap: 4 },
            ),
          ],
          { width: 330, gap: 10, padding: { left: 18, right: 18, top: 18, bottom: 24 } },
        ),
        { x: 190, y: 6 },
      ),
    ]),
    { ...at(512, 280), hidden: true },
  ),
  group(
    'nodeFail',
    panel(
      [
        area({ width: 250, height: 210 }, [spot('nodeStone', here)]),
        row([quality('spriteFailQuality'), column([say('学费', 'note'), text('labelLoss', 'bigNumber', { color: color.tomatoDark })], { gap: 0 })], {
          gap: 20,
        }),
        say('表里如一的石头，不多见。', 'label'),
      ],
      { width: 380, gap: 12, padding: { left: 18, right: 18, top: 34, bottom: 26 } },
    ),
    { ...at(512, 280), hidden: true },
  ),
  group('nodeTitle', sign('开石', { width: 150 }), at(512, 52)),
  group(
    'nodeBtns',
    row([plainButton('buttonShare', '分享', { width: 130, height: 58, hidden: true }), mainButton('buttonSure', '好', { width: 180, height: 58 })], {
      gap: 14,
    }),
    at(512, 528),
  ),
]);
