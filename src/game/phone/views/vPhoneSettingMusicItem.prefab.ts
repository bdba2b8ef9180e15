import { area, bubble, group, icon, text, touchable } from '@/kit/words';

const line = { row: true, width: 280, height: 46, gap: 10, padding: { left: 14, right: 14, top: 0, bottom: 0 } } as const;

export default touchable(
  'buttonItem',
  area({ width: 280, height: 46 }, [
    group('nodeCur', bubble('cardOn', [icon('musical-notes', 26), text('labelNameCur', 'title')], line)),
    group('nodeNotCur', bubble('card', [text('labelNameNotCur', 'label')], line)),
  ]),
);
