/*
 * Builds the two radio studios from one layout, so that they differ only in how the hosts are held
 * and in what lies in front. `studio` lists its pieces from back to front: wall, window, hosts,
 * floor, desk, then plates, talk and buttons. The names given to pieces become the fields through
 * which the dialogs fill, show and hide them, so a renamed piece must be renamed there too.
 */
import type { Node } from '@/engine/node';
import { bar } from '@/kit/controls';
import { here } from '@/kit/here';
import type { Piece } from '@/kit/piece';
import { sign } from '@/kit/screens';
import { splash } from '@/kit/splash';
import { color, hex } from '@/kit/style';
import {
  area,
  at,
  bubble,
  closeButton,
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
  touchable,
} from '@/kit/words';

/**
 * Much wider than the layout of 1024, so that wall and floor reach 768 units past it on either
 * side and leave no bare edge on a wide screen.
 */
const WIDE = 2560;
/**
 * Both hosts stand at this height. The desk is drawn after them and covers their lower part.
 */
const FEET = 470;
/**
 * `const N` keeps the literal name in the type, so that each plate gives the view a field of its
 * own.
 */
const namePlate = <const N extends string>(field: N, x: number) =>
  bubble('plate', [text(field, 'name', { size: 17, color: color.white })], { padding: { left: 16, right: 16, top: 3, bottom: 7 }, ...at(x, 392) });

/**
 * Used by both studios. The one after the flood wraps it in `nodeNpcs`, to hide both hosts
 * together.
 */
const hosts = area({ width: 1024, height: 576, ...here }, [spot('nodeNpc1', at(180, FEET)), spot('nodeNpc2', at(846, FEET))]);
const lamp = bubble(
  'plateRed',
  [row([picture('2d/ui/kit/badge', { width: 16, height: 16 }), say('直播中', 'name', { size: 20, color: color.white })], { gap: 8 })],
  {
    padding: { left: 16, right: 18, top: 5, bottom: 10 },
  },
);
/** The summary of the news, at the top of the window. */
const summary = panel([text('labelDesc', 'label', { width: 380, textAlign: 'center' }), richText('richTextEffectDesc', 'title', { width: 380 })], {
  gap: 6,
  padding: { left: 18, right: 18, top: 12, bottom: 16 },
});
/**
 * `at` counts from the top left corner downwards, while a plain `x` and `y` count from the middle
 * of the area upwards. So `buttonContinue` lies at 512 + 306 = 818 and 484 + 28 = 512 in the
 * studio, which is where `buttonGo` is placed: whoever moves one has to move the other.
 */
const talk = area({ width: 784, height: 146, ...at(512, 484) }, [
  touchable('nodeTalk', bubble('panel', [], { width: 784, height: 126, ...here }), here),
  bubble('plate', [text('labelTalkName', 'name', { color: color.white })], {
    height: 42,
    padding: { left: 30, right: 30, top: 4, bottom: 8 },
    x: -296,
    y: 62,
  }),
  text('labelConversation', 'story', { width: 560, lineHeight: 32, x: -72, y: -8 }),
  mainButton('buttonContinue', '继续', { width: 132, height: 52, label: 'labelBtn2', x: 306, y: -28, hidden: true }),
]);

/** The studio with its window. `npcs`: the hosts behind the desk. `before`: the buttons. */
const studio = <B, F>(npcs: Piece<B>, before: Piece<F>) =>
  area({ width: 1024, height: 576 }, [
    flat(hex('#8a6fc0'), { width: WIDE, height: 800, ...here }),
    picture('game/radio/wall', at(512, 200)),
    image('spriteNewPc', { width: 956, height: 352 }, at(512, 196)),
    npcs,
    flat(hex('#6a4fa0'), { width: WIDE, height: 400, x: 0, y: -300 }),
    picture('game/radio/desk', at(512, 414)),
    namePlate('labelHostName1', 96),
    namePlate('labelHostName2', 928),
    group('nodeNoStart', lamp, at(512, 30)),
    group('nodeStart', summary, at(512, 92)),
    talk,
    before,
    sign('永兴电台', { width: 168, ...at(100, 36) }),
    closeButton('buttonBack', at(986, 34)),
    splash,
  ]);

/** The parts of every studio. */
export type Studio = ReturnType<typeof studio<{ nodeNpc1: Node; nodeNpc2: Node }, object>>;

/**
 * The three buttons begin hidden, and the dialog shows those that apply.
 */
export const usualStudio = studio(
  hosts,
  area({ width: 1024, height: 576, ...here }, [
    plainButton('buttonRefreshNows', '换一条', { width: 104, height: 50, icon: 'clapper-board', size: 17, ...at(62, 526), hidden: true }),
    // This button replaces 继续 when the news is over.
    mainButton('buttonGo', '前往', { width: 132, height: 52, ...at(818, 512), hidden: true }),
    plainButton('buttonChange', '换台', { width: 96, height: 50, size: 18, ...at(964, 526), hidden: true }),
  ]),
);
/** The studio after the flood, which shows how far the town is rebuilt. */
export const rebuildingStudio = studio(
  group('nodeNpcs', hosts, here),
  group(
    'nodeRebuilding',
    panel(
      [
        text('labelRebuildingTitle', 'label'),
        row([group('nodeRebuildingProgress', bar('progressRebuilding', { width: 260, height: 17 })), text('labelRebuildingProgress', 'number')], {
          gap: 12,
        }),
      ],
      { gap: 8 },
    ),
    at(512, 330),
  ),
);
