import { windowDialog } from '@/kit/screens';
import { column, icon, image, inset, mainButton, row, say, text } from '@/kit/words';

export default windowDialog(
  {
    title: '飞鸟驿站',
    keeper: { who: 'ExpressChief', says: '嘘……这箱是双拖鞋，左脚先响。' },
    width: 600,
    row: true,
    gap: 20,
    padding: { left: 24, right: 24, top: 46, bottom: 26 },
  },
  [
    image('spriteRole', { width: 170, height: 196 }),
    column(
      [
        say('听清编号，递出包裹', 'title'),
        text('labelJobVacancy', 'body', { first: '让人等急了，街坊会记得' }),
        inset(
          [
            row([icon('alarm-clock', 26), say('营业时间', 'label'), text('labelCanWorkTime', 'number')], { gap: 6 }),
            row([icon('flexed-biceps', 26), say('力量', 'label'), text('labelStrength', 'number')], { gap: 6 }),
            row([icon('light-bulb', 26), say('技巧', 'label'), text('labelSkill', 'number'), text('labelSkillAdd', 'note')], { gap: 6 }),
          ],
          { width: 340, gap: 8, padding: 14, items: 'start' },
        ),
        mainButton('buttonStart', '开工', { width: 200, height: 58 }),
      ],
      { gap: 12 },
    ),
  ],
);
