/*
 * Lays out the club room: a bar of signs and buttons at the top, the opponents' tables in the
 * middle, and the prizes at the right. The stool comes after the list of tables, so the player is
 * drawn in front of them. The note on the games left and the button for the prize share one place,
 * and the dialog shows one of them at a time.
 */
import { list } from '@/kit/list';
import { standing } from '@/kit/people';
import { sign } from '@/kit/screens';
import { area, at, backButton, bubble, color, group, mainButton, picture, pill, plainButton, text } from '@/kit/words';

/**
 * Three tables of 200 with two gaps of 4 take 608 of the list's 632 units, so they fit without
 * scrolling.
 */
export default area({ width: 1024, height: 576 }, [
  picture('scene/club', { x: 0, y: 0 }),
  backButton('buttonBack', { ...at(44, 38), anchor: 'LL' }),
  sign('今日挑战', { ...at(168, 38), anchor: 'LL' }),
  pill('labelTime', 'hourglass-done', { ...at(350, 38), width: 118 }),
  pill('labelLoyaltyAmount', 'red-heart', { ...at(500, 38), width: 128 }),
  plainButton('buttonAdrefresh', '换一批对手', { ...at(914, 36), width: 184, height: 48, icon: 'video', anchor: 'LR' }),
  bubble('speech', [text('labelWife', 'label', { color: color.tomatoDark })], {
    speaker: 'above',
    ...at(904, 252),
    padding: { left: 16, right: 16, top: 6, bottom: 9 },
  }),
  list('nodeList', { width: 632, height: 460, cell: [200, 460], rows: 1, gap: 4, ...at(338, 330) }),
  // The player, on a stool that rolls from table to table.
  group(
    'nodeStool',
    area({}, [
      picture('game/chessClub/stool', { x: 0, y: -50 }),
      standing('self', { who: 'role', says: '', face: 'happy' }, { x: 0, y: 60, width: 180, widest: 150 }),
    ]),
    at(722, 436),
  ),
  list('nodeRewardList', { width: 202, height: 118, cell: [92, 112], rows: 1, gap: 8, ...at(916, 420), anchor: 'LR' }),
  group('nodeLeft', bubble('toast', [text('labelLeft', 'label', { color: color.white })], { padding: { left: 16, right: 16, top: 5, bottom: 8 } }), {
    ...at(916, 520),
    anchor: 'LR',
  }),
  mainButton('buttonObtain', '领奖', { width: 186, height: 60, ...at(916, 520), anchor: 'LR' }),
]);
