/*
 * Lays out the card of one event from top to bottom: name, photo, text, items to hand in, chosen
 * answer, answer buttons and result. Sections that do not apply at every stage sit in named
 * groups, so that each can be switched as a whole together with its title. The answers and the
 * result are both in the column, and the view decides which of them is visible.
 */
import { list } from '@/kit/list';
import { color } from '@/kit/style';
import { area, blueButton, bubble, column, group, image, mainButton, okButton, picture, plainButton, row, say, text } from '@/kit/words';

/**
 * The scroll area around the card is 288 wide with 2 padding on each side, which leaves 284, so
 * the card fits.
 */
const WIDTH = 280;
/**
 * With 11 padding on each side, 258 is free inside the card, and these 256 stay just within it.
 * The two result buttons use the 258 in full: 130 + 8 + 120. A larger padding or a narrower card
 * would need smaller buttons too.
 */
const INNER = WIDTH - 24;

/** An event in detail: its text, the answers, and later the result, which also has its own picture. */
export default bubble(
  'card',
  [
    row([image('spriteIcon', 26), text('labelName', 'name', { size: 21 })], { gap: 6 }),
    group(
      'nodePhoto',
      area({ width: INNER, height: 96 }, [
        picture('game/district/corner', { width: INNER, height: 96, x: 0, y: 0 }),
        image('spriteDesc', { width: 84, height: 96 }, { x: -64, y: 0 }),
        image('spriteThing', 54, { x: 64, y: -8 }),
      ]),
    ),
    text('labelDesc', 'label', { width: INNER }),
    row(
      [
        group('nodeCommitTitle', say('需要提交：', 'title')),
        group('nodeCommitList', list('listCommit', { width: 92, height: 76, cell: [70, 70], rows: 1, gap: 10, padding: 3 })),
        image('spriteFace', { width: 66, height: 76 }),
      ],
      { gap: 0 },
    ),
    row(
      [
        group('nodeOptionTitle', say('你选择：', 'title')),
        group(
          'nodeSelectOption',
          bubble('insetLight', [text('labelSelectOption', 'title', { color: color.plateDark })], {
            padding: { left: 14, right: 14, top: 4, bottom: 5 },
          }),
        ),
      ],
      { gap: 4 },
    ),
    group(
      'nodeOptions',
      column(
        [
          mainButton('buttonOption1', '一', { width: 236, height: 44, size: 20, label: 'labelBtnOption1' }),
          blueButton('buttonOption2', '二', { width: 236, height: 44, size: 20, label: 'labelBtnOption2' }),
          okButton('buttonOptionAd', '获得材料并提交', { width: 236, height: 44, size: 18, icon: 'video' }),
        ],
        { gap: 6 },
      ),
    ),
    group(
      'nodeResult',
      column(
        [
          group('nodeResultTitle', say('处理结果', 'title')),
          group('nodeResultDesc', text('labelResultDesc', 'label', { width: INNER })),
          group('nodeResultEffect', text('labelResultEffect', 'number', { width: INNER, textAlign: 'center' })),
          row(
            [
              mainButton('buttonResultSure', '好的', { width: 130, height: 46, size: 20, label: 'labelResultSure' }),
              plainButton('buttonResultAd', '挽回损失', { width: 120, height: 46, size: 18, label: 'labelBtnResultAd' }),
            ],
            { gap: 8 },
          ),
        ],
        { gap: 7 },
      ),
    ),
  ],
  { width: WIDTH, gap: 6, padding: 11 },
);
