/*
 * Lays out the close view of the dragon lantern: tail, belly and head on the left, a panel with
 * its level, gifts and buttons on the right. The panel holds two alternatives, nodeLit and
 * nodeDark, of which the view shows one. The places of head and tail are starting values, since
 * the view computes their x from the size of the belly.
 */
import { bar } from '@/kit/controls';
import { here } from '@/kit/here';
import { list } from '@/kit/list';
import { sign } from '@/kit/screens';
import { area, closeButton, column, group, image, mainButton, panel, picture, pill, plainButton, row, say, text } from '@/kit/words';
import { saysAbove } from '../saysAbove';

/**
 * Shared by the paper, the belly's group and the layer of gifts, so they keep the same middle and
 * scale as one.
 */
const BELLY = { width: 300, height: 290 } as const;
/**
 * A gift's silhouette without a picture of its own; the view loads the icon and sets colour and
 * opacity.
 */
const shape = <const N extends string>(field: N, size: number, x: number, y: number) => image(field, size, { x, y });

/**
 * The belly's x of −264 is repeated as BELLY_X in the view and has to change with it, or head and
 * tail come off the body. nodeList and labelAppetite lie on the same spot: the text fills the
 * space as long as there are no gifts. Four cells with their gaps take 4 * 81 + 3 * 6 = 342 of the
 * list's 346. buttonRaise stands outside both alternatives and is switched separately.
 */
export default area({ width: 1024, height: 576 }, [
  picture('game/newyear/street', here),
  picture('game/wishes/trestle', { x: -250, y: -176 }),
  // Head and tail belong to the belly: the view moves them apart as the belly grows.
  group('nodeTail', picture('game/wishes/tail'), { x: -430, y: -20 }),
  group(
    'nodeBelly',
    area(BELLY, [
      image('spriteBelly', BELLY, { path: 'game/wishes/belly', ...here }),
      group('nodeGlow', picture('game/wishes/glow'), here),
      // Collected gifts can be seen through the paper.
      group(
        'nodeInside',
        area(BELLY, [
          shape('spriteInside1', 70, -42, 26),
          shape('spriteInside2', 62, 44, 34),
          shape('spriteInside3', 58, -30, -48),
          shape('spriteInside4', 66, 46, -42),
        ]),
        here,
      ),
    ]),
    { x: -264, y: -30 },
  ),
  image('spriteHead', { width: 320, height: 290 }, { path: 'game/wishes/head', x: -80, y: 50 }),
  group('nodeSays', saysAbove('labelDragon', 220), { x: -66, y: 200 }),
  panel(
    [
      row([text('labelLevel', 'name'), text('labelPortions', 'note', { width: 190, textAlign: 'right' })], { width: 346, spread: true }),
      group(
        'nodeLit',
        column(
          [
            area({ width: 346, height: 204 }, [
              list('nodeList', { width: 346, height: 204, cell: [81, 92], columns: 4, gap: 6, ...here }),
              text('labelAppetite', 'story', { width: 320, textAlign: 'center', ...here }),
            ]),
            bar('barTime', { width: 346, height: 18 }),
            row([say('已经吃了', 'note'), text('labelTime', 'number')], { width: 346, spread: true }),
            mainButton('buttonReceive', '领取', { width: 230, height: 62 }),
          ],
          { gap: 10 },
        ),
      ),
      group(
        'nodeDark',
        column(
          [
            say('它还没醒。一点亮，它就开始吃时间：你去忙你的，它替你攒着。', 'story', { width: 326 }),
            mainButton('buttonLight', '点亮它', { width: 270, height: 62, icon: 'red-knot', label: 'labelLight' }),
          ],
          { gap: 26, padding: { top: 20, bottom: 10 } },
        ),
        { hidden: true },
      ),
      plainButton('buttonRaise', '喂它', { width: 290, height: 54, icon: 'red-knot', label: 'labelRaise' }),
    ],
    { width: 386, gap: 12, x: 296, y: -30, padding: { left: 20, right: 20, top: 16, bottom: 20 } },
  ),
  sign('龙灯', { red: true, width: 150, x: -420, y: 246, anchor: 'LLT' }),
  pill('labelKnots', 'red-knot', { x: 330, y: 248, width: 140, anchor: 'LRT' }),
  closeButton('buttonClose', { x: 464, y: 246, anchor: 'LRT' }),
]);
