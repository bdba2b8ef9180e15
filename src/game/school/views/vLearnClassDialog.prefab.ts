/*
 * Lays out the lesson screen on an area of 1024 by 576: board, chat, first row of seats, answer
 * buttons and the card for signing in. It holds no behaviour; the lesson's view finds the parts by
 * their names, fills in the texts and shows or hides the groups, so a renamed part has to be
 * renamed there too. The order of the list is the order of drawing: the desks come after the
 * people and hide their lower halves, the bells stand on the desks, and the sign-in card lies over
 * the board.
 */
import { scroll } from '@/kit/fields';
import { figure } from '@/kit/figure';
import { here } from '@/kit/here';
import { piece } from '@/kit/piece';
import { fourAnswers } from '@/kit/questions';
import { sign } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, at, bubble, closeButton, group, image, mainButton, picture, pill, plainButton, row, say, spot, text } from '@/kit/words';

/**
 * Colour of the lesser writing on the board; the question itself is white and stands out from it.
 */
const CHALK = 0xbfe3cf;
/** Place of all large buttons, because only one of them is shown at a time. */
const hand = { width: 196, height: 84, size: 34, ...at(902, 518) } as const;
/** People in the first row look to the right. */
const seat = { right: true } as const;

/**
 * Places inside the area count from its centre, so x runs from -269 to 269. The question has room
 * for two lines, 2 * 27 = 54, and a longer text would need more height. The number of questions is
 * a label of its own between two fixed words, so that only the number has to be set.
 */
const board = group(
  'nodeBoard',
  area({ width: 538, height: 238, ...at(485, 191) }, [
    text('labelCourse', 'label', { color: CHALK, width: 330, height: 22, x: -82, y: 90, overflow: 'shrink' }),
    row([say('共', 'label', { color: CHALK }), text('labelTotalNum', 'label', { color: CHALK }), say('题', 'label', { color: CHALK })], {
      gap: 3,
      x: 220,
      y: 90,
    }),
    text('labelQuestion', 'title', { color: color.white, size: 22, lineHeight: 27, width: 452, height: 54, x: -20, y: 50 }),
    fourAnswers('answers', { label: 'labelOption', chalk: true, width: 240, height: 48, x: 0, y: -52 }),
  ]),
);

/** The chat stands on glass, through which the wall can be seen. */
const shade = piece(() => {
  // The node is built here by hand because its opacity is set afterwards. The glass is a sibling
  // of the messages, not their parent, so they don't fade with it.
  const node = bubble('toast', [], { width: 222, height: 202, ...here }).build();
  node.opacity = 90;
  return node;
});
/**
 * The list starts empty and is filled during the lesson. At 206 by 178 it leaves a margin of 8 at
 * the sides and 12 above and below within the glass.
 */
const chat = group(
  'nodeBulletChat',
  area({ width: 222, height: 202, ...at(897, 177) }, [
    shade,
    group('nodeBulletContent', scroll('nodeBulletScrollView', { width: 206, height: 178, gap: 6, ...here }, [])),
  ]),
);
/**
 * The three buttons stand under the chat at y 314, 364 and 414; with a height of 44 that leaves
 * gaps of 6. The `const` type parameter keeps `n` a literal, so the names stay exact types such as
 * `buttonComment1`. The label has a name of its own, through which its words can be changed for
 * each question.
 */
const comment = <const N extends 1 | 2 | 3>(n: N) =>
  plainButton(`buttonComment${n}`, '前排有座吗？', { width: 222, height: 44, size: 18, label: `labelComment${n}`, ...at(897, 264 + 50 * n) });

/** The classroom: the board, the first row with its bells, and the chat of the class. */
export default area({ width: 1024, height: 576 }, [
  picture('game/school/room', here),
  image('spriteWindow', { width: 124, height: 136 }, at(78, 152)),
  group(
    'nodeLearning',
    area({ width: 1024, height: 576, ...here }, [
      board,
      image('spritePPt', 30, at(722, 146)),
      group(
        'nodeNoticeRace',
        bubble('toast', [say('快抢答！还没人按铃', 'title', { color: color.white, size: 16 })], {
          padding: { left: 20, right: 20, top: 7, bottom: 10 },
        }),
        at(485, 324),
      ),
      chat,
    ]),
  ),
  spot('nodeSpine', at(92, 436)),
  figure('figureFriend', 0.84, { ...seat, ...at(200, 574) }),
  spot('nodeMe', at(398, 578)),
  figure('figureDummy', 0.88, { ...seat, ...at(592, 582) }),
  picture('game/school/desk', at(206, 534)),
  picture('game/school/desk', at(410, 534)),
  picture('game/school/deskWide', at(650, 534)),
  picture('game/school/bell', at(256, 467)),
  group('nodeMyBell', picture('game/school/bell'), at(462, 467)),
  group('nodeHisBell', picture('game/school/bell'), at(728, 467)),
  bubble('toast', [text('labelDummy', 'label', { color: color.white, size: 15 })], {
    padding: { left: 12, right: 12, top: 3, bottom: 6 },
    ...at(640, 528),
  }),
  group(
    'nodeExplain',
    bubble('speech', [text('labelExplain', 'title', { size: 17, lineHeight: 23, width: 530, textAlign: 'center' })], {
      padding: { left: 14, right: 14, top: 8, bottom: 10 },
    }),
    at(485, 344),
  ),
  group(
    'nodeBubble',
    bubble('speech', [text('labelTeacherMsg', 'label', { width: 176, textAlign: 'center' })], {
      speaker: 'below',
      aside: -16,
      padding: { left: 12, right: 12, top: 8, bottom: 10 },
    }),
    at(112, 196),
  ),
  group('nodeSend', area({ width: 1024, height: 576, ...here }, [comment(1), comment(2), comment(3)])),
  mainButton('buttonAnswer', '抢 答', { icon: 'bellhop-bell', ...hand }),
  mainButton('buttonSure', '就选它', hand),
  mainButton('buttonNext', '下一题', hand),
  mainButton('buttonEnd', '下 课', hand),
  group(
    'nodeSign',
    bubble(
      'panel',
      [
        text('labelLesson', 'name'),
        say('铃一响，谁先按谁答。\n隔壁那位的头，会替他按。', 'body', { textAlign: 'center', width: 330 }),
        mainButton('buttonSign', '签 到', { width: 180, height: 62 }),
      ],
      { width: 400, gap: 14, padding: { left: 20, right: 20, top: 24, bottom: 26 } },
    ),
    // This part lies on the board, where it covers no face.
    at(485, 208),
  ),
  sign('夜校', { width: 140, ...at(92, 38), anchor: 'LL' }),
  image('spriteTitle', 34, { ...at(186, 37), anchor: 'LL' }),
  group(
    'nodeReadings',
    area({ width: 360, height: 40 }, [
      pill('labelTimeNum', 'stopwatch', { width: 100, x: -130, y: 0 }),
      pill('labelRightNum', 'check-mark-button', { width: 112, x: 2, y: 0 }),
      pill('labelReward', 'coin', { width: 100, x: 130, y: 0 }),
    ]),
    { ...at(404, 38), anchor: 'LL' },
  ),
  closeButton('buttonClose', { ...at(984, 36), anchor: 'LR' }),
]);
