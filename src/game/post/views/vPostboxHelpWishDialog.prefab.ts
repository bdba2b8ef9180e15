import { here } from '@/kit/here';
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { hex } from '@/kit/style';
import { area, column, flat, icon, mainButton, picture, row, say, spot, text } from '@/kit/words';
import { GLASS, glass } from '../groups/parts';

/** The player at their window, and the places for the items of a wish. */
export default windowDialog({ title: '许个心愿', width: 640, row: true, gap: 20 }, [
  area({ width: 264, height: 260 }, [
    flat(hex('#f4b98a'), { width: 264, height: 260, x: 0, y: 0 }),
    glass([picture('game/helpGroup/room1', { ...GLASS, ...here }), spot('nodeSpine', { x: 0, y: -156 })], { x: 0, y: 34 }),
    picture('game/helpGroup/frame', { x: 0, y: 22 }),
    text('labelMyAccount', 'number', { x: 0, y: -98 }),
  ]),
  column(
    [
      text('labelPre', 'title', { first: '楼里的伙伴：' }),
      text('labelContent', 'label', { first: '我的篮子空着，想要点这个。不急，绳子结实。', width: 300 }),
      list('nodeList', { width: 246, height: 80, cell: [72, 72], rows: 1, gap: 10, padding: 3 }),
      row([icon('envelope', 26), say('信封', 'note'), text('labelEnvelope', 'number')], { gap: 6 }),
      mainButton('buttonSend', '放下篮子', { width: 200, height: 56 }),
    ],
    { gap: 12, items: 'start', width: 310 },
  ),
]);
