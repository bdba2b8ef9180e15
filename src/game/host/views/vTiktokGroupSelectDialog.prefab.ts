/*
 * Lays out the fan group window with six buttons in two columns. Their order matters, because the
 * view derives the group number from a button's position in nodeGroups.
 */
import { windowDialog } from '@/kit/screens';
import { blueButton, grid, group, say } from '@/kit/words';

const names = ['粉丝一群', '粉丝二群', '粉丝三群', '粉丝四群', '粉丝五群', '粉丝六群'] as const;

export default windowDialog({ title: '粉丝群', keeper: { who: 'Streamer', says: '哪个都吵，挑个顺耳的。' }, width: 480, gap: 18 }, [
  say('挑一个热闹的，进去打声招呼。', 'body'),
  group(
    'nodeGroups',
    grid(
      names.map((name, i) => blueButton(`buttonGroup${i + 1}`, name, { width: 190, height: 52, icon: 'speech-balloon' })),
      { columns: 2, gap: 12 },
    ),
  ),
]);
