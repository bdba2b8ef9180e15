/*
 * Places the letter, its writer and the buttons in an area of 1024 by 576. Positions on the letter
 * go through onSheet, those on the screen through at. figureWriter and nodePostbox share one
 * parent at the left, and the view turns nodePostbox on when the letter comes from the office
 * instead of a player.
 */
import { figure } from '@/kit/figure';
import { here } from '@/kit/here';
import { list } from '@/kit/list';
import { area, at, bubble, closeButton, group, mainButton, okButton, picture, plainButton, text } from '@/kit/words';
import { INK, onSheet, sheet } from '../sheet';

/**
 * Four gifts fit into the list's width of 400: 4 × 84 + 3 × 10 + 2 × 1 = 368.
 */
const letter = sheet('game/post/letter', [
  text('labelFrom', 'note', { width: 320, x: onSheet(196, 34).x, y: onSheet(196, 34).y }),
  text('labelCode', 'note', { width: 320, size: 14, ...onSheet(196, 58) }),
  text('labelPre', 'name', { ...INK, width: 400, ...onSheet(230, 110) }),
  text('labelContent', 'name', { ...INK, width: 400, lineHeight: 32, ...onSheet(230, 130) }),
  list('nodeList', { width: 400, height: 88, cell: [84, 84], rows: 1, gap: 10, padding: 1, ...onSheet(230, 289) }),
]);

/** An opened letter with its writer. */
export default area({ width: 1024, height: 576 }, [
  group('nodeSheet', letter, at(560, 262)),
  group(
    'nodeWriter',
    area({ width: 10, height: 10 }, [
      figure('figureWriter', 1.05, here),
      group('nodePostbox', picture('game/post/peek', { width: 240, height: 391 }), { x: 0, y: 178, hidden: true }),
    ]),
    at(190, 540),
  ),
  group('nodeSays', bubble('speech', [text('labelSays', 'title')], { speaker: 'below', padding: { left: 14, right: 14, top: 9, bottom: 11 } }), {
    ...at(190, 92),
    hidden: true,
  }),
  plainButton('buttonStar', '加星标', { width: 120, height: 56, ...at(378, 524) }),
  okButton('buttonReply', '回信', { width: 150, height: 60, size: 22, icon: 'pencil', ...at(530, 524) }),
  mainButton('buttonTake', '收下', { width: 200, height: 66, size: 26, ...at(722, 524) }),
  closeButton('buttonClose', at(822, 62)),
]);
