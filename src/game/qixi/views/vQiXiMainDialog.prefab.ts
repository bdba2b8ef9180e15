/*
 * Lays out the main page: the picture on the left, plans and daily gifts on the right, and picture
 * rewards below. The picture is built from layers whose order matters: frame, gaps, pieces, seams,
 * then the whole image, so that a shown piece covers its gap. Image paths are left empty where
 * they depend on the partner, and the page fills them in. nodeDesc comes last, so flying pictures
 * and descriptions lie above the rest.
 */
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { picture as drawn, name } from '@/kit/build';
import { here } from '@/kit/here';
import { list } from '@/kit/list';
import { type Piece, piece } from '@/kit/piece';
import { sign } from '@/kit/screens';
import { area, bubble, closeButton, color, group, icon, panel, picture, pill, plainButton, row, say, spot, text } from '@/kit/words';
import { PIECE_HEIGHT as H, pieceAt, PIECE_WIDTH as W } from '../pieceAt';

const PIECES = 9;

/** Nine windows on one picture: each shows its own part of it. */
const jigsaw: Piece<{ nodeJigsaw: Node }> = piece(() => {
  const node = new Node();
  // Windows are added in the order of their ids, and the page relies on this when it finds piece
  // id at child index id - 1.
  for (let id = 1; id <= PIECES; id++) {
    const { x, y } = pieceAt(id);
    const window = node.addChild(new Node(`jigsaw${id}`)).setPosition(x, y);
    window.setContentSize(W, H);
    // The clip is centred on the window, so one piece's size of the image shows through.
    window.clip = { x: -W / 2, y: -H / 2, width: W, height: H };
    // The full image is shifted back by the window's own offset, which lines up the parts. A
    // window at (-W, H) holds its image at (W, -H), so the image's centre stays at the centre of
    // the frame.
    window.addChild(drawn('', { width: 3 * W, height: 3 * H })).setPosition(-x, -y);
    // Hidden until the page finds that the player has the piece.
    window.active = false;
  }
  return name(node, 'nodeJigsaw', node);
});
const gaps: Piece = piece(() => {
  const node = new Node();
  for (let id = 1; id <= PIECES; id++) node.addChild(drawn('game/qixi/gap')).setPosition(pieceAt(id).x, pieceAt(id).y);
  return node;
});
const whole: Piece<{ spriteIntactJigsaw: Sprite }> = piece(() => {
  // The filled type lets the page reveal the image gradually through fillRange.
  const node = drawn('', { width: 3 * W, height: 3 * H }, 'filled');
  return name(node, 'spriteIntactJigsaw', node.getComponent(Sprite)!);
});

/** The main page, with the picture of a bridge in the middle. */
export default area({ width: 1024, height: 576 }, [
  picture('game/qixi/night', here),
  group(
    'nodeBg',
    area({ width: 600, height: 456 }, [
      picture('game/qixi/frame', here),
      gaps,
      jigsaw,
      picture('game/qixi/seams', here),
      whole,
      spot('nodeMissed', here),
      group('nodeCloser', bubble('speech', [text('labelCloser', 'title')], { padding: { left: 14, right: 14, top: 8, bottom: 10 } }), {
        x: -196,
        y: 176,
      }),
    ]),
    { x: -196, y: 12 },
  ),
  sign('七夕', { red: true, width: 130, x: -432, y: 262 }),
  group('nodeRest', bubble('pill', [text('labelTime', 'label')], { height: 34, padding: { left: 16, right: 16, top: 4, bottom: 6 } }), {
    x: -214,
    y: 262,
  }),
  row([say('已拥有：', 'note', { color: color.white }), pill('labelHaveJigsawAmount', 'puzzle-piece', { width: 92 })], { gap: 4, x: 40, y: 262 }),
  say('完成拼图可获得以下奖励', 'note', { color: 0xfff6d8, x: -390, y: -246 }),
  list('nodeAllRewardList', { width: 280, height: 64, cell: [84, 64], rows: 1, gap: 6, x: -140, y: -250 }),
  plainButton('buttonDebug', '我是测试按钮', { width: 150, height: 44, x: 70, y: -252, hidden: true }),
  closeButton('buttonClose', { x: 478, y: 260 }),
  list('nodeTaskList', { width: 364, height: 276, cell: [356, 84], gap: 6, x: 310, y: 94 }),
  say('任务每日零点刷新', 'note', { color: 0xfff6d8, x: 310, y: -54 }),
  panel(
    [
      row(
        [
          say('今日心意值：', 'title'),
          group('nodeWishIcon', icon('red-heart', 28)),
          text('labelWishAmount', 'bigNumber', { color: color.tomatoDark }),
        ],
        { gap: 6 },
      ),
      list('nodeDaliyRewardList', { width: 336, height: 98, cell: [104, 96], rows: 1, gap: 8 }),
    ],
    { width: 364, height: 172, gap: 6, x: 310, y: -158, padding: { left: 12, right: 12, top: 12, bottom: 16 } },
  ),
  group(
    'nodeItem',
    bubble('panelSmall', [list('nodeItemList', { width: 236, height: 78, cell: [74, 74], rows: 1, gap: 4 })], {
      padding: { left: 8, right: 8, top: 6, bottom: 10 },
    }),
    {
      x: -140,
      y: -170,
      hidden: true,
    },
  ),
  spot('nodeDesc', here),
]);
