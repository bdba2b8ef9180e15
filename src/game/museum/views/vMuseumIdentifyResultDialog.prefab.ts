/*
 * Lays out the result of an identification in two alternative forms: nodeSingle with a large icon,
 * a light and a tag, and nodeMultiple with a grid. The grid starts hidden. The numbers at the end
 * of the light and tag names tell the variants apart, and types 1 to 4 use the same pictures as
 * the lights at the desk.
 */
import { here } from '@/kit/here';
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { turning } from '@/kit/turning';
import { area, bubble, column, group, image, mainButton, picture, say, text } from '@/kit/words';

const light = (path: string) => turning(picture(path, { width: 240, height: 240, ...here }));
const tag = (says: string) =>
  bubble('toast', [say(says, 'title', { color: color.white, size: 16 })], { padding: { left: 14, right: 14, top: 4, bottom: 8 } });
/**
 * Shared by the four tags, which lie on the same spot and all start hidden, so at most one should
 * be shown.
 */
const corner = { x: 104, y: 64, hidden: true } as const;

/**
 * Five columns of 100 and a height of 208 leave room for two full rows, which holds a batch of ten
 * without scrolling.
 */
export default windowDialog({ title: '鉴定结果', closable: false, width: 580, gap: 12, padding: { left: 24, right: 24, top: 50, bottom: 26 } }, [
  group(
    'nodeSingle',
    column(
      [
        area({ width: 300, height: 176 }, [
          group('nodeBgType0', light('2d/ui/kit/rays'), { ...here, hidden: true }),
          group('nodeBgType1', light('game/museum/D_green_01'), { ...here, hidden: true }),
          group('nodeBgType2', light('game/museum/D_blue_01'), { ...here, hidden: true }),
          group('nodeBgType3', light('game/museum/G_orange_01'), { ...here, hidden: true }),
          group('nodeBgType4', light('game/museum/G_Red_01'), { ...here, hidden: true }),
          image('spriteIcon', 124, here),
          group('nodeTagType1', tag('日用'), corner),
          group('nodeTagType2', tag('精巧'), corner),
          group('nodeTagType3', tag('珍稀'), corner),
          group('nodeTagType4', tag('镇馆'), corner),
        ]),
        text('labelName', 'name'),
        text('labelDesc', 'label', { width: 500, textAlign: 'center' }),
      ],
      { gap: 8 },
    ),
  ),
  group('nodeMultiple', list('nodeList', { width: 508, height: 208, cell: [100, 100], columns: 5, gap: 0, padding: 0 }), { hidden: true }),
  mainButton('buttonSure', '收好', { width: 180 }),
]);
