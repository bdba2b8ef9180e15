/*
 * Lays out the small window for the outcome of one upgrade attempt: rays behind the prop's
 * picture, five stars, a line of text, and the smith as the window's keeper.
 */
import { windowDialog } from '@/kit/screens';
import { area, group, icon, image, mainButton, picture, row, text } from '@/kit/words';

export default windowDialog({ title: '第三下', width: 420, closable: false, keeper: { who: 'NPCRepair', says: '……' }, gap: 14 }, [
  area({ width: 240, height: 150 }, [group('nodeRays', picture('2d/ui/kit/rays'), { x: 0, y: 0 }), image('spriteIcon', 104, { x: 0, y: 0 })]),
  group(
    'nodeStars',
    row(
      [1, 2, 3, 4, 5].map(() => icon('star', 30)),
      { gap: 2 },
    ),
  ),
  text('labelResult', 'name'),
  mainButton('buttonOk', '行', { width: 170, height: 56 }),
]);
