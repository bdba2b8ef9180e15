import { tabs } from '@/kit/controls';
import { figure } from '@/kit/figure';
import { missingThing } from '@/kit/people';
import { fullScreenDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import {
  area,
  bubble,
  group,
  icon,
  mainButton,
  okButton,
  panel,
  picture,
  plainButton,
  roundButton,
  row,
  say,
  spot,
  text,
  touchable,
} from '@/kit/words';
import { partSlot } from '../parts/partSlot';

const WIDTH = 664;
const page = { width: WIDTH, height: 380 } as const;

/** One of the two parts to be melted. */
const input = <const N extends 1 | 2>(n: N) =>
  touchable(
    `buttonNormalAdd${n}`,
    area({ width: 104, height: 104 }, [partSlot(`Input${n}`, 100), group(`nodeAdd${n}`, icon('plus', 38), { x: 0, y: 0 })]),
    { x: -64 + 128 * (n - 1), y: 120 },
  );
/** A part that may come out, with its chance. */
const result = <const N extends 1 | 2 | 3 | 4>(n: N) =>
  group(
    `nodeResult${n}`,
    touchable(
      `buttonPreview${n}`,
      area({ width: 146, height: 138 }, [
        bubble('card', [], { width: 142, height: 134, x: 0, y: 0 }),
        group(`nodeLight${n}`, picture('2d/ui/kit/rays', { width: 110, height: 110 }), { x: 0, y: 18 }),
        group(`nodeResultPart${n}`, area({ width: 70, height: 70 }, [partSlot(`Result${n}`, 68)]), { x: 0, y: 22 }),
        text(`labelResultName${n}`, 'note', { size: 15, width: 132, textAlign: 'center', overflow: 'shrink', color: color.ink, x: 0, y: -28 }),
        text(`labelRatio${n}`, 'number', { size: 16, x: 0, y: -50 }),
      ]),
    ),
    { x: -246 + 164 * (n - 1), y: -36 },
  );
/** A card for a result, before both parts are chosen. */
const unknown = (x: number, what: string) => bubble('card', [missingThing(what)], { width: 142, height: 104, padding: { top: 14 }, x, y: -72 });
/** One of the five parts that are exchanged for a chosen one. */
const cost = <const N extends 1 | 2 | 3 | 4 | 5>(n: N) =>
  touchable(
    `buttonAdd${n}`,
    area({ width: 84, height: 84 }, [partSlot(`Cost${n}`, 80), group(`nodeCostAdd${n}`, icon('plus', 28), { x: 0, y: 0 })]),
    { x: -200 + 100 * (n - 1), y: -40 },
  );

export default fullScreenDialog({ title: '谢师傅的炉子', ground: 'game/garage/workshop' }, [
  area({ width: 984, height: 492 }, [
    roundButton('buttonBook', 'orange-book', '', { size: 48, x: 440, y: 291, anchor: 'LR' }),
    roundButton('buttonTip', 'light-bulb', '', { size: 48, x: 380, y: 291, anchor: 'LR' }),
    panel(
      [
        tabs('tabsMenu', {
          tabWidth: 150,
          tabs: [
            { says: '两件变一件', button: 'buttonMenuNormalCompound' },
            { says: '五件换一件', button: 'buttonMenuSpecialCompound' },
          ],
        }),
        area(page, [
          group(
            'nodePageNormal',
            area(page, [
              input(1),
              say('+', 'bigNumber', { x: 0, y: 120 }),
              input(2),
              group(
                'nodeBefore',
                area({ width: WIDTH, height: 150 }, [
                  unknown(-246, 'rooster-horn'),
                  unknown(-82, 'workshop-fan'),
                  unknown(82, 'wind-up-key'),
                  unknown(246, 'flame-pipe'),
                  say('放两件进去，看看能变成什么。一样的两件也行。', 'label', { color: color.ink2, x: 0, y: 26 }),
                ]),
                { x: 0, y: 0 },
              ),
              group('nodeAfter', area({ width: WIDTH, height: 150 }, [result(1), result(2), result(3), result(4)]), { x: 0, y: 0 }),
              row(
                [
                  mainButton('buttonCompound', '合成', { width: 190, height: 54 }),
                  okButton('buttonAdCompound', '出两件', { icon: 'video', width: 170, height: 50 }),
                ],
                { gap: 22, x: 0, y: -170 },
              ),
            ]),
          ),
          group(
            'nodePageSpecial',
            area(page, [
              touchable(
                'buttonSpecialAdd',
                area({ width: 116, height: 116 }, [
                  group('nodeSpecialLight', picture('2d/ui/kit/rays', { width: 170, height: 170 }), { x: 0, y: 0 }),
                  partSlot('Special', 110),
                  group('nodeSpecialAdd', icon('plus', 42), { x: 0, y: 0 }),
                ]),
                { x: 0, y: 116 },
              ),
              text('labelSpecialName', 'title', { x: 0, y: 40 }),
              cost(1),
              cost(2),
              cost(3),
              cost(4),
              cost(5),
              say('五件，品级要跟它一样', 'note', { x: 0, y: -104 }),
              plainButton('buttonPut', '自动放入', { width: 150, height: 50, x: -110, y: -170 }),
              mainButton('buttonSpecialCompound', '指定合成', { width: 190, height: 54, x: 84, y: -170 }),
            ]),
            { hidden: true },
          ),
        ]),
      ],
      { width: 700, height: 486, gap: 6, x: -140, y: 0, padding: { left: 18, right: 18, top: 14, bottom: 18 } },
    ),
    picture('game/garage/furnace', { x: 352, y: -30 }),
    spot('nodeFire', { x: 352, y: -60 }),
    figure('figureRepair', 0.8, { x: 300, y: -240 }),
    group(
      'nodeWords',
      bubble('speech', [text('labelRepair', 'label', { width: 200, textAlign: 'center' })], {
        speaker: 'below',
        aside: -40,
        padding: { left: 16, right: 16, top: 8, bottom: 11 },
      }),
      {
        x: 352,
        y: 176,
      },
    ),
    group(
      'nodePre',
      bubble('toast', [text('labelPre', 'label', { color: color.white })], { padding: { left: 18, right: 18, top: 10, bottom: 12 } }),
      { x: 0, y: 20, hidden: true },
    ),
    group(
      'nodeTip',
      panel(
        [
          say('两件进去，一件出来；机会写在下面。', 'label'),
          say('有人搭把手，一炉出两件。', 'label'),
          say('想要哪件就要哪件？五件同品级的来换。', 'label'),
        ],
        { gap: 8, items: 'start' },
      ),
      { x: 240, y: 180, hidden: true },
    ),
  ]),
]);
