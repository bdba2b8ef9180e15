import { figure } from '@/kit/figure';
import { here } from '@/kit/here';
import { color } from '@/kit/style';
import { area, bubble, group, okButton, plainButton, richText, row, say } from '@/kit/words';

const right = { x: 216, y: 0 } as const;

export default area({ width: 620, height: 74 }, [
  bubble('card', [], { width: 620, height: 72, ...here }),
  figure('figureApplicant', 0.23, { x: -280, y: -30, right: true }),
  richText('richTextDesc', 'label', { width: 370, x: -66, y: 0 }),
  group(
    'nodeButtons',
    row(
      [
        plainButton('buttonRefuse', '拒绝', { width: 82, height: 44, size: 18 }),
        okButton('buttonRecept', '同意', { width: 82, height: 44, size: 18 }),
      ],
      {
        gap: 8,
      },
    ),
    right,
  ),
  group('nodeRecepted', say('已经搬进来了', 'title', { color: color.leafDark }), right),
  group('nodeRefused', say('婉言谢绝了', 'title', { color: color.ink2 }), right),
]);
