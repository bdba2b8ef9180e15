import { meeting } from '@/kit/people';
import { windowDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { group, plainButton, row, say, text } from '@/kit/words';

export default windowDialog({ title: '这门课要底子', width: 560, closable: false, gap: 12 }, [
  group(
    'nodeSorry',
    meeting(
      'porter',
      { who: 'NPCTeacher', at: 'classroom', says: '这门课走得快，先把前面的学了。别急，位子给你留着。', face: 'smile' },
      { width: 520, height: 210 },
      [],
    ),
  ),
  group(
    'nodeNeedSkill',
    row(
      [say('技巧', 'label'), text('labelCurSkill', 'bigNumber', { color: color.tomatoDark }), say('/', 'label'), text('labelNeedSkill', 'bigNumber')],
      { gap: 8 },
    ),
  ),
  group('nodeDetail', say('考过一门课，技巧加一。飞鸟驿站升级，也长技巧。', 'note', { width: 480, textAlign: 'center' })),
  row([plainButton('buttonDetail', '怎么攒?', { width: 150, height: 54 }), plainButton('buttonExit', '知道了', { width: 150, height: 54 })], {
    gap: 16,
  }),
]);
