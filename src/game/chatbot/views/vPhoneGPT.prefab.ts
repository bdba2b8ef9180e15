import { scroll } from '@/kit/fields';
import { list } from '@/kit/list';
import { phonePage } from '@/kit/phoneApp';
import { area, group, image, plainButton, text } from '@/kit/words';

const size = { width: 288, height: 388 } as const;
const option = { width: 141, height: 62, size: 17 } as const;

export default phonePage({ title: '问问小铃', tint: 0xffd65a }, [
  area(size, [
    group('nodePageDirection', list('nodeListDirection', { width: 288, height: 388, cell: [286, 58], gap: 7, padding: 2 }), { x: 0, y: 0 }),
    group(
      'nodePageQuestion',
      area(size, [
        scroll('scrollViewGPT', { width: 288, height: 270, gap: 8, padding: { top: 4, bottom: 8 }, x: 0, y: 59 }, []),
        group(
          'nodeOptions',
          area({ width: 288, height: 118 }, [
            image('spriteHeader', 40, { x: -120, y: 32 }),
            text('labelAsk', 'note', { first: '想问点什么？', x: -40, y: 32 }),
            plainButton('buttonChange', '换两个', { width: 92, height: 52, size: 18, x: 97, y: 32 }),
            plainButton('buttonOption1', '…', { ...option, label: 'labelOption1', x: -73, y: -28 }),
            plainButton('buttonOption2', '…', { ...option, label: 'labelOption2', x: 73, y: -28 }),
          ]),
          { x: 0, y: -135 },
        ),
      ]),
      { x: 0, y: 0, hidden: true },
    ),
  ]),
]);
