import { list } from '@/kit/list';
import { fullScreenDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, bubble, column, dangerButton, group, image, okButton, panel, picture, richText, say, space, text, touchable } from '@/kit/words';
import { master } from '../parts/master';
import { partSlot } from '../parts/partSlot';

const place = <const N extends 1 | 2 | 3 | 4>(n: N) =>
  touchable(`buttonPart${n}`, area({ width: 74, height: 74 }, [partSlot(`Slot${n}`, 72)]), { x: -129 + 86 * (n - 1), y: 0 });
const promise = <const N extends string>(field: N) => richText(field, 'label', { width: 216 });

export default fullScreenDialog({ title: '拆车', ground: 'game/garage/workshop' }, [
  area({ width: 984, height: 492 }, [
    list('nodeList', { width: 184, height: 470, cell: [176, 136], gap: 3, x: -400, y: 6 }),
    picture('game/garage/lift', { x: -90, y: -156 }),
    image('spriteCar', { width: 380, height: 223 }, { x: -90, y: -2 }),
    group('nodeModify', area({ width: 350, height: 80 }, [place(1), place(2), place(3), place(4)]), { x: -90, y: 186 }),
    master,
    group(
      'nodeFacts',
      panel(
        [
          say('拆开能有什么', 'name', { size: 20 }),
          bubble('toast', [promise('richTextRatioTip'), promise('richTextRatioTip2')], {
            width: 236,
            gap: 6,
            items: 'start',
            padding: { left: 16, right: 10, top: 12, bottom: 14 },
          }),
          say('有人搭把手，拆得仔细些', 'note'),
          bubble('toast', [promise('richTextAdRatioTip')], { width: 236, items: 'start', padding: { left: 16, right: 10, top: 12, bottom: 14 } }),
          say('装在车上的配件跟车一起走，不会留下。', 'note', { width: 232, color: color.tomatoDark }),
          space(),
          column(
            [
              okButton('buttonAdAssemble', '仔细拆', { icon: 'video', width: 228, height: 50 }),
              dangerButton('buttonAssemble', '拆了它', { label: 'labelAssemble', width: 228, height: 54 }),
            ],
            { gap: 10 },
          ),
        ],
        { width: 264, height: 480, gap: 8, padding: { left: 16, right: 16, top: 16, bottom: 20 } },
      ),
      { x: 362, y: 0 },
    ),
    group(
      'nodePre',
      bubble('toast', [text('labelPre', 'label', { color: color.white })], { padding: { left: 18, right: 18, top: 10, bottom: 12 } }),
      {
        x: -90,
        y: 126,
        hidden: true,
      },
    ),
  ]),
]);
