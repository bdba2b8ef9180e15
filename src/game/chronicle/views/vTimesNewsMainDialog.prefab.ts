/*
 * Builds the radio studio: a masked window with the town map, the panels around it, the speech box
 * and the buttons. The names given to the pieces become the fields of vTimesNewsMainDialog, which
 * takes its type from here, so a renamed piece has to be renamed there too. Pieces marked as
 * hidden wait for the view: the continue button for a written line, the place panel and its
 * pointer for a tap, the others for the end of the news. The arrows in nodePointers lie beside
 * nodeRoot and not in it, so they stay at the rim while the map moves.
 */
import { Mask } from '@/engine/mask';
import { Node } from '@/engine/node';
import { name, settle } from '@/kit/build';
import { figure } from '@/kit/figure';
import { here } from '@/kit/here';
import { type All, type Piece, type Pieces, piece } from '@/kit/piece';
import { sign } from '@/kit/screens';
import { splash } from '@/kit/splash';
import { color, hex } from '@/kit/style';
import {
  area,
  at,
  bubble,
  closeButton,
  column,
  deco,
  flat,
  group,
  image,
  mainButton,
  panel,
  picture,
  plainButton,
  richText,
  row,
  say,
  spot,
  text,
} from '@/kit/words';

/**
 * 1536 units more than the area's width of 1024, so the coloured backgrounds run on past its
 * sides.
 */
const WIDE = 2560;
/**
 * Shared by the mask, the area around it and the news picture, so that the picture covers the
 * window exactly. The view takes the limits for its arrows from the same size, through nodeMap.
 */
const PANE = { width: 956, height: 352 } as const;
/** A window that hides whatever is outside it. */
const pane = <const P extends Pieces>(children: P): Piece<All<P> & { nodeMap: Node }> =>
  piece(() => {
    // The mask cuts at the size of this node, so the size has to be set here and can't follow from
    // the much more movable map inside.
    const node = settle(new Node(), { ...PANE, ...here });
    node.addComponent(Mask);
    for (const child of children) node.addChild(child.build());
    return name(node, 'nodeMap', node);
  });
/**
 * Common look of the two little buttons, which add their own width and position.
 */
const small = { height: 46, size: 17 } as const;

/** The radio studio, with a map of the town in its window. */
export default area({ width: 1024, height: 576 }, [
  flat(hex('#8a6fc0'), { width: WIDE, height: 800, ...here }),
  picture('game/radio/wall', at(512, 200)),
  area({ ...PANE, ...at(512, 196) }, [
    pane([
      group(
        'nodeRoot',
        area({}, [
          image('spriteBg1', { width: 0, height: 0 }, here),
          image('spriteBg2', { width: 0, height: 0 }, here),
          spot('nodeMapBulid'),
          group('nodeMapChoose', deco('pointer', { x: 0, y: 16 }), { ...here, hidden: true }),
        ]),
        here,
      ),
      spot('nodeCentral', here),
      spot('nodePointers', here),
    ]),
    group('nodeNoLook', image('spriteNewsMapIcon', PANE, here), here),
  ]),
  figure('figureHost', 1.15, { ...at(180, 470), right: true }),
  flat(hex('#6a4fa0'), { width: WIDE, height: 400, x: 0, y: -300 }),
  picture('game/radio/desk', at(512, 414)),
  group(
    'nodeLeft',
    panel(
      [
        row([text('labelPlace', 'title'), plainButton('buttonLeft', '收', { width: 46, height: 44, size: 15 })], { width: 226, spread: true }),
        text('labelLeftDesc', 'label', { width: 226 }),
      ],
      {
        gap: 4,
        padding: { left: 14, right: 14, top: 10, bottom: 14 },
      },
    ),
    { ...at(164, 150), hidden: true },
  ),
  group(
    'nodeDown',
    group(
      'nodeDownBg',
      bubble(
        'panelSmall',
        [spot('nodeProgress', { width: 560, height: 44 }), text('labelTimeNews', 'note'), richText('richTextNextStageDesc', 'note', { width: 540 })],
        {
          gap: 4,
          padding: { left: 14, right: 14, top: 8, bottom: 12 },
        },
      ),
    ),
    { ...at(512, 330), hidden: true },
  ),
  plainButton('buttonDown', '时代', { ...small, width: 84, ...at(850, 348), hidden: true }),
  area({ width: 784, height: 146, ...at(512, 484) }, [
    bubble('panel', [], { width: 784, height: 126, ...here }),
    bubble('plate', [say('小叶', 'name', { color: color.white })], {
      height: 42,
      padding: { left: 30, right: 30, top: 4, bottom: 8 },
      x: -276,
      y: 62,
    }),
    group('nodeNewsDesc', text('labelConversation', 'story', { width: 560, lineHeight: 32 }), { x: -72, y: -8 }),
    mainButton('buttonContinue', '继续', { width: 132, height: 52, label: 'labelBtn2', x: 306, y: -28, hidden: true }),
  ]),
  column([plainButton('buttonNotice', '本子', { ...small, width: 96, icon: 'notebook', hidden: true })], at(62, 526)),
  plainButton('buttonChange', '换台', { width: 96, height: 50, size: 18, ...at(964, 526), hidden: true }),
  sign('时代纪事', { width: 168, ...at(100, 36) }),
  closeButton('buttonDialogClose', at(986, 34)),
  splash,
]);
