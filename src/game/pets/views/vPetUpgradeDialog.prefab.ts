import { bar } from '@/kit/controls';
import { windowDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, bubble, column, group, icon, image, inset, mainButton, plainButton, richText, row, say, text } from '@/kit/words';
import { hearts, meadow } from './petParts';

const line = { width: 196 } as const;
const slot = { width: 84, height: 84, padding: 4, gap: 2 } as const;
const material = <const I extends 1 | 2>(i: I) =>
  group(
    `nodeMaterial${i}`,
    bubble(
      'card',
      [
        image(`spriteMaterial${i}`, 42),
        row([text(`labelHave${i}`, 'number', { size: 15 }), text(`labelNeed${i}`, 'note', { size: 14 })], { gap: 1 }),
      ],
      slot,
    ),
  );

export default windowDialog({ title: '宠物突破', width: 800, row: true, gap: 20 }, [
  column(
    [
      meadow('nodePet', 250, 216),
      row([text('labelName', 'name'), row([say('心级:', 'label', { color: color.ink2 }), hearts], { gap: 6 })], { gap: 14 }),
      row([say('好感度：', 'label'), bar('progressBarExp', { width: 116, height: 15, fill: color.mood }), text('labelProgress', 'number')], {
        gap: 6,
      }),
    ],
    { gap: 10 },
  ),
  column(
    [
      row(
        [
          inset([say('现在', 'note'), group('nodeSkillLeft', richText('textSkillLeft', 'label', line))], { width: 218, gap: 4, padding: 10 }),
          group('nodeNext', icon('play-button', 24)),
          group('nodeSkillRight', inset([say('突破后', 'note'), richText('textSkillRight', 'label', line)], { width: 218, gap: 4, padding: 10 })),
        ],
        { gap: 6 },
      ),
      row(
        [
          group('nodeUpgrade', column([say('突破材料：', 'label'), row([material(1), material(2)], { gap: 8 })], { gap: 6, items: 'start' })),
          column(
            [
              text('labelReward', 'label', { first: '突破奖励：' }),
              group('nodeReward', bubble('card', [image('spriteReward', 42), text('labelAmount', 'number', { size: 15 })], slot)),
            ],
            {
              gap: 6,
              items: 'start',
            },
          ),
        ],
        { gap: 34 },
      ),
      group('nodeMaxLvNotice', say('心已经满了，再多也是放在心里。', 'title'), { hidden: true }),
      row([plainButton('buttonExplain', '怎么突破', { width: 124, height: 54 }), mainButton('buttonUpgrade', '突 破', { width: 200, height: 58 })], {
        gap: 14,
      }),
      group('nodeExplain', area({ width: 460, height: 44 }, [text('labelExplain', 'note', { width: 460, x: 0, y: 0 })]), { hidden: true }),
    ],
    { gap: 12 },
  ),
]);
