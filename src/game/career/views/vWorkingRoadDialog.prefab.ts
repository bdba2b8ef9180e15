/*
 * Lays out the road: the street with its figures above, five stage cards below, and paging and
 * menu buttons around them. The start and end spots are only markers, between which the dialog's
 * code moves the player and the visitors.
 */
import { badge } from '@/kit/controls';
import { here } from '@/kit/here';
import { sign } from '@/kit/screens';
import { area, at, blueButton, closeButton, flat, group, plainButton, roundButton, row, spot, text } from '@/kit/words';

/** y of the player's feet on the road. */
const ROAD = -100;
/** y of the lane in which visitors walk. */
const FAR_SIDE = ROAD + 62;
/**
 * Makes the spot and the button for one stage. The literal type of `k` keeps names such as
 * `nodeTask3` known to the type checker.
 */
const card = <const K extends 1 | 2 | 3 | 4 | 5>(k: K) => {
  // The cards stand 190 units apart, at x 113 for the first and 873 for the fifth.
  const { x, y } = at(-77 + 190 * k, 489);
  return area({ ...here }, [
    spot(`nodeTask${k}`, { x, y }),
    plainButton(`buttonDetail${k}`, '详情', { width: 158, height: 44, size: 18, x, y: y - 44 }),
  ]);
};

/**
 * `nodePaopao` lies outside `nodeRoot`, yet the dialog places it by the coordinates of `nodeRole`.
 * Keep both at the same origin, or the speech bubble will drift away from the player.
 */
export default area({ width: 1024, height: 576 }, [
  flat(0xfffdf7, { width: 2560, height: 1160, ...here }),
  spot('nodeStreet', at(512, 207)),
  group(
    'nodeRoot',
    area({ width: 1024, height: 576 }, [
      spot('nodeStartPos', { x: -580, y: ROAD }),
      spot('nodeEndPos', { x: 0, y: ROAD }),
      spot('nodeStartPos2', { x: 600, y: FAR_SIDE }),
      spot('nodeEndPos2', { x: -620, y: FAR_SIDE }),
      spot('nodeRole', { x: -580, y: ROAD }),
    ]),
    here,
  ),
  spot('nodePaopao', here),
  flat(0xffe9bd, { width: 2560, height: 760, ...at(512, 782) }),
  flat(0xffffff, { width: 2560, height: 4, ...at(512, 402) }),
  card(1),
  card(2),
  card(3),
  card(4),
  card(5),
  row([text('labelCurPage', 'number', { first: '1' }), text('labelMaxPage', 'number')], { gap: 1, ...at(994, 432) }),
  blueButton('buttonRight', '›', { width: 48, height: 52, size: 32, numeric: true, ...at(994, 478) }),
  blueButton('buttonLeft', '‹', { width: 48, height: 52, size: 32, numeric: true, ...at(994, 538) }),
  sign('生涯之路', { width: 190, ...at(116, 38), anchor: 'LL' }),
  text('labelAbout', 'note', { width: 520, textAlign: 'left', ...at(484, 38), anchor: 'LL' }),
  roundButton('buttonFuture', 'crystal-ball', '未来', { size: 76, kind: 'main', ...at(794, 50), anchor: 'LR' }),
  group('nodeTip', area({ width: 26, height: 26 }, [badge('labelTip', here)]), { ...at(824, 24), anchor: 'LR' }),
  roundButton('buttonBranchTask', 'scroll', '支线', { size: 76, ...at(884, 50), anchor: 'LR' }),
  closeButton('buttonClose', { ...at(984, 36), anchor: 'LR' }),
]);
