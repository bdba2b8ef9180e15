import { scroll } from '@/kit/fields';
import { list } from '@/kit/list';
import { color } from '@/kit/style';
import { area, closeButton, column, group, image, leftButton, mainButton, picture, plainButton, rightButton, row, say, text } from '@/kit/words';

/** The middles of the two pages. */
const LEFT = -236;
const RIGHT = 236;
const faces = { width: 420, height: 408, cell: [130, 126], columns: 3, gap: 8, padding: 6 } as const;
const number = { color: 0xb09a72 } as const;

const everybody = group(
  'nodeNpcs',
  area({ width: 984, height: 492 }, [
    list('nodeListNpc1', { ...faces, x: LEFT, y: 12 }),
    list('nodeListNpc2', { ...faces, x: RIGHT, y: 12 }),
    text('labelPage1', 'note', { ...number, x: LEFT, y: -202 }),
    text('labelPage2', 'note', { ...number, x: RIGHT, y: -202 }),
    leftButton('buttonLeft', { width: 44, height: 44, x: LEFT - 190, y: -200 }),
    rightButton('buttonRight', { width: 44, height: 44, x: RIGHT + 190, y: -200 }),
  ]),
);

const somebody = group(
  'nodeNpcInfor',
  area({ width: 984, height: 492 }, [
    group(
      'nodePhoto',
      area({ width: 170, height: 176 }, [
        picture('game/commissions/photo', { width: 170, height: 176, x: 0, y: 0 }),
        image('spriteNpc', 118, { x: 0, y: 17 }),
      ]),
      {
        x: LEFT - 118,
        y: 128,
      },
    ),
    column([text('labelName', 'name', { size: 30, lineHeight: 38 }), text('labelIntroduction', 'label', { width: 214, lineHeight: 25 })], {
      gap: 8,
      items: 'start',
      x: LEFT + 92,
      y: 134,
    }),
    list('nodeListStory', { width: 400, height: 160, cell: [394, 66], gap: 10, x: LEFT, y: -54 }),
    plainButton('buttonOk', '合上这一页', { width: 150, height: 48, x: LEFT, y: -186 }),

    text('labelTitle', 'name', { width: 410, size: 26, lineHeight: 34, color: color.plateDark, x: RIGHT, y: 192 }),
    scroll('nodeView', { width: 414, height: 360, x: RIGHT, y: -12 }, [text('labelDesc', 'body', { width: 406, lineHeight: 30 })]),
    group(
      'nodeRewardDesc',
      area({ width: 414, height: 140 }, [
        picture('2d/ui/kit/rule', { width: 406, height: 2, x: 0, y: 68 }),
        list('nodeRewardList', { width: 300, height: 104, cell: [92, 96], rows: 1, x: 0, y: 4 }),
        group(
          'nodeNoObtain',
          area({ width: 414, height: 120 }, [
            image('nodeRewardLight', 128, { path: '2d/ui/kit/rays', x: -124, y: 0 }),
            picture('icon/wrapped-gift', { width: 68, height: 68, x: -124, y: 0 }),
            row([say('书页里夹着一点心意', 'note')], { x: 62, y: 36 }),
            mainButton('buttonObtainReward', '收下', { width: 170, height: 54, x: 62, y: -10 }),
          ]),
          { x: 0, y: 0 },
        ),
      ]),
      { x: RIGHT, y: -134 },
    ),
  ]),
);

export default area({ width: 1024, height: 576 }, [
  picture('game/commissions/book', { x: 0, y: -8 }),
  group('nodePages', area({ width: 984, height: 492 }, [everybody, somebody]), { x: 0, y: -2 }),
  closeButton('buttonClose', { x: 482, y: 230 }),
]);
