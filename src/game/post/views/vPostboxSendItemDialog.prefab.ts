import { amountPicker } from '@/kit/fields';
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import {
  area,
  blueButton,
  bubble,
  column,
  deco,
  group,
  image,
  mainButton,
  okButton,
  picture,
  plainButton,
  richText,
  row,
  say,
  text,
} from '@/kit/words';

const detail = group(
  'nodeItem',
  bubble(
    'insetLight',
    [
      row(
        [
          area({ width: 76, height: 76 }, [
            group('nodeItemBgSpecial', deco('rays', { x: 0, y: 0, width: 96, height: 96 }), { x: 0, y: 0 }),
            image('spriteItemIcon', 64, { x: 0, y: 0 }),
          ]),
          column(
            [text('labelName', 'name', { width: 210 }), row([say('每天', 'note'), text('labelAmount', 'number'), say('份', 'note')], { gap: 5 })],
            { items: 'start', gap: 3 },
          ),
        ],
        { gap: 12 },
      ),
      richText('richTextDesc', 'note', { width: 300 }),
      richText('richTextAccess', 'note', { width: 300 }),
      area({ width: 300, height: 62 }, [
        amountPicker('nodeProgress', { width: 300, onKnob: true, x: 0, y: 8 }),
        text('labelMin', 'note', { x: -84, y: -22 }),
        text('labelMax', 'note', { x: 84, y: -22 }),
      ]),
      okButton('buttonOk', '放进信封', { width: 170, height: 48 }),
    ],
    { width: 330, height: 300, gap: 7, padding: 12 },
  ),
  { x: 0, y: 0, hidden: true },
);

/** The items that can be sent today, and the three places in the envelope. */
export default windowDialog({ title: '请选择想要送给他人的礼物吧~', width: 800, gap: 14 }, [
  row(
    [
      column([text('labelTime', 'note'), list('nodeList', { width: 408, height: 250, cell: [74, 74], columns: 5, gap: 7 })], {
        gap: 4,
        items: 'start',
      }),
      area({ width: 334, height: 304 }, [
        group(
          'nodeHint',
          area({ width: 10, height: 10 }, [
            picture('game/post/peek', { width: 168, height: 274, x: 70, y: -14 }),
            bubble('speech', [say('装点什么？我闻着呢。', 'title')], {
              speaker: 'right',
              x: -58,
              y: 92,
              padding: { left: 14, right: 14, top: 9, bottom: 11 },
            }),
          ]),
          { x: 0, y: 0 },
        ),
        detail,
      ]),
    ],
    { gap: 18 },
  ),
  row(
    [
      list('nodeListBottom', { width: 216, height: 66, cell: [64, 64], rows: 1, gap: 8, padding: 1 }),
      blueButton('buttonSupply', '补满今天的', { width: 180, height: 54, icon: 'clapper-board' }),
      mainButton('buttonOkAll', '就这些', { width: 190, height: 54 }),
      plainButton('buttonEmpty', '都拿出来', { width: 130, height: 54, size: 18 }),
    ],
    { gap: 14 },
  ),
]);
