import { windowDialog } from '@/kit/screens';
import { area, group, mainButton, say, spot, text } from '@/kit/words';

export default area({ width: 1024, height: 576 }, [
  group(
    'nodeRoot',
    windowDialog({ title: '今晚睡哪儿', width: 620, closable: false, gap: 20 }, [
      say('累了一天，挑个地方躺下吧。', 'body'),
      spot('nodePlaces', { width: 560, height: 190 }),
      text('labelAbout', 'body'),
      mainButton('buttonOk', '就这儿', { width: 180 }),
    ]),
  ),
]);
