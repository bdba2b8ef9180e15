import { list } from '@/kit/list';
import { missingThing } from '@/kit/people';
import { windowDialog } from '@/kit/screens';
import { area, column, group, inset, mainButton, say } from '@/kit/words';

export default windowDialog({ title: '挑一张', width: 480, gap: 14, keeper: { who: 'Photographer', says: '挑自己像自己的那张。' } }, [
  inset(
    [
      area({ width: 410, height: 206 }, [
        list('nodeListPic', { width: 410, height: 206, cell: [90, 90], columns: 4, gap: 10, padding: 6, x: 0, y: 0 }),
        group('nodeNone', column([missingThing('framed-picture'), say('还没洗出来。做完一件事迹，就有一张。', 'label')], { gap: 12 }), {
          x: 0,
          y: 0,
        }),
      ]),
    ],
    { padding: 10 },
  ),
  mainButton('buttonChange', '换上', { width: 200, height: 54 }),
]);
