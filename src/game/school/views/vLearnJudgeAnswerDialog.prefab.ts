import { here } from '@/kit/here';
import { color } from '@/kit/style';
import { area, bubble, group, icon, say } from '@/kit/words';

const verdict = <const N extends string>(node: N, which: string, says: string) =>
  group(
    node,
    bubble('toast', [icon(which, 44), say(says, 'name', { color: color.white, size: 34, lineHeight: 40 })], {
      row: true,
      gap: 12,
      padding: { left: 28, right: 32, top: 12, bottom: 18 },
    }),
    here,
  );

export default area({ width: 240, height: 80 }, [verdict('nodeRight', 'check-mark-button', '答对了'), verdict('nodeWrong', 'cross-mark', '不对')]);
