import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { column, group, icon, image, inset, leftButton, mainButton, plainButton, price, richText, rightButton, row, say, text } from '@/kit/words';
import { meadow } from './petParts';

const words = { width: 300 } as const;

export default windowDialog(
  { title: '基因融合', width: 860, row: true, gap: 18, keeper: { who: 'NPCxiaoye', says: '不疼的。它打个喷嚏，就多会一样。' } },
  [
    list('nodePetList', { width: 168, height: 340, cell: [78, 78], columns: 2, gap: 2 }),
    meadow('nodePetSpine', 270, 300),
    column(
      [
        inset([text('labelSkillDesc1', 'label', words), say('基因', 'note', { color: color.ink2 }), richText('labelSkillDesc2', 'label', words)], {
          width: 330,
          gap: 6,
          padding: 12,
          items: 'start',
        }),
        row([image('spriteGene', 40), say('遗传因子', 'label'), text('labelHaveAmount', 'number')], { gap: 8 }),
        row(
          [
            leftButton('buttonLeft', { width: 46, height: 46 }),
            text('labelSelectAmount', 'bigNumber', { width: 40, textAlign: 'center' }),
            rightButton('buttonRight', { width: 46, height: 46 }),
            plainButton('buttonMax', '最多', { width: 84, height: 46 }),
          ],
          { gap: 10 },
        ),
        group('nodeNewSkill', row([icon('dna', 22), text('labelSkillRatio', 'label', { color: color.leafDark })], { gap: 6 })),
        row([say('花费', 'label'), price('labelCost'), say('手里', 'label'), price('labelGold')], { gap: 8 }),
        mainButton('buttonGeneFusion', '融 合', { width: 200, height: 58 }),
      ],
      { gap: 10 },
    ),
  ],
);
