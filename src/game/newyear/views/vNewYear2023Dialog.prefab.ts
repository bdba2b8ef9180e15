/*
 * Lays out the stall as a full screen: the street behind, two upright strips and a sign across for
 * the couplet, the keeper on the left, and a panel with the goods. The video button and its
 * waiting time share one place and both start hidden, so the dialog has to show one or the other.
 */
import { list } from '@/kit/list';
import { standing } from '@/kit/people';
import { sign } from '@/kit/screens';
import { hex } from '@/kit/style';
import { area, closeButton, group, icon, mainButton, panel, picture, pill, row, text } from '@/kit/words';

const GOLD = hex('#ffe08a');
/**
 * The type parameter keeps the field name as a literal type, so the caller's name isn't widened to
 * a plain string.
 */
const strip = <const N extends string>(field: N, x: number) =>
  area({ width: 86, height: 392, x, y: -26 }, [
    picture('game/wishes/strip', { x: 0, y: 0 }),
    text(field, 'heading', { color: GOLD, size: 33, width: 44, textAlign: 'center', x: -2, y: 2 }),
  ]);

/**
 * The panel is filled exactly: 52 for the row, 8 for the gap, 384 for the list and 26 of padding
 * make 470. Four cells and three gaps need 630 of the list's 642.
 */
export default area({ width: 1024, height: 576 }, [
  picture('game/newyear/street', { x: 0, y: 0 }),
  strip('labelLeft', -458),
  strip('labelRight', 462),
  area({ width: 420, height: 62, x: 64, y: 242 }, [
    picture('game/wishes/across', { x: 0, y: 0 }),
    text('labelAcross', 'heading', { color: GOLD, size: 27, width: 390, textAlign: 'center', overflow: 'shrink', x: -2, y: 2 }),
  ]),
  standing('keeper', { who: 'yearFolk2', says: '' }, { width: 164, widest: 118, x: -344, y: -166 }),
  panel(
    [
      row(
        [
          text('labelLimit', 'note'),
          area({ width: 250, height: 50 }, [
            mainButton('buttonAd', '一百个红包', { width: 214, height: 50, icon: 'clapper-board', x: 18, y: 0, hidden: true }),
            group('nodeBtnAdCd', row([icon('clapper-board', 26), text('labelAdCd', 'number')], { gap: 8 }), { x: 60, y: 0, hidden: true }),
          ]),
        ],
        { width: 640, height: 52, spread: true },
      ),
      list('nodeList', { width: 642, height: 384, cell: [150, 150], columns: 4, gap: 10 }),
    ],
    { width: 678, height: 470, gap: 8, x: 68, y: -42, padding: { left: 16, right: 16, top: 10, bottom: 16 } },
  ),
  sign('春联摊', { red: true, width: 160, x: -410, y: 246, anchor: 'LLT' }),
  pill('labelCount', 'red-envelope', { x: 354, y: 248, width: 140, anchor: 'LRT' }),
  closeButton('buttonClose', { x: 464, y: 246, anchor: 'LRT' }),
]);
