import { windowDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { column, group, inset, row, say, text } from '@/kit/words';
import { meadow } from './petParts';

const words = { width: 260 } as const;

export default windowDialog({ title: '融合结果', keeper: { who: 'NPCxiaoye', says: '你看，它打喷嚏了。' }, width: 640, row: true, gap: 18 }, [
  meadow('nodePetSpine', 250, 220),
  column(
    [
      inset([say('技能一', 'note', { color: color.ink2 }), text('labelSkillDesc1', 'label', words)], {
        width: 290,
        gap: 4,
        padding: 12,
        items: 'start',
      }),
      row(
        [
          group(
            'nodeWin',
            inset([say('技能二，刚学会的！', 'note', { color: color.leafDark }), text('labelWinSkillDesc2', 'label', { ...words, first: '暂无' })], {
              width: 290,
              gap: 4,
              padding: 12,
              items: 'start',
            }),
          ),
          group(
            'nodeLose',
            inset([say('技能二', 'note', { color: color.ink2 }), text('labelLoseSkillDesc2', 'label', words)], {
              width: 290,
              gap: 4,
              padding: 12,
              items: 'start',
            }),
          ),
        ],
        { gap: 0 },
      ),
    ],
    { gap: 12 },
  ),
]);
